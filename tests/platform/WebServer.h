// A small web server on a free port: answers each request with what was set for its path, and keeps the last request.
#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <map>
#include <string>
#include <thread>

// One worker thread serves one connection after another. Answers are sent as they stand, so they
// must hold the status line and headers too.
class WebServer
{
public:
    explicit WebServer(std::map<std::string, std::string> answers)
        : answers(std::move(answers)), listener(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address = { .sin_family = AF_INET, .sin_addr = { htonl(INADDR_LOOPBACK) } };
        socklen_t size = sizeof(address);
        // The port is left 0, so the system picks a free one; getsockname then tells which, for
        // root. The thread starts last, when what it uses is ready.
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 8);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        worker = std::thread([this] { Serve(); });
    }
    ~WebServer()
    {
        // Shutdown wakes the worker from accept and so ends its loop. Closing waits for the join,
        // as the worker still uses the socket.
        shutdown(listener, SHUT_RDWR);
        worker.join();
        close(listener);
    }

    // The worker fills request before it answers, so read it after the answer has come.
    std::string root, request;

private:
    void Serve()
    {
        for (int client; (client = accept(listener, nullptr, nullptr)) >= 0; close(client))
        {
            char data[4096];
            const ssize_t count = recv(client, data, sizeof(data), 0);
            request.assign(data, size_t(std::max<ssize_t>(count, 0)));
            // Takes what lies between the first two spaces: GET /a HTTP/1.1 gives /a. A path that
            // was not set gets an empty answer.
            const size_t begin = request.find(' ') + 1;
            const std::string& answer = answers[request.substr(begin, request.find(' ', begin) - begin)];
            send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
            // An empty answer keeps the client waiting 1.5 seconds before the connection closes
            // without a byte.
            if (answer.empty())
                std::this_thread::sleep_for(std::chrono::milliseconds(1500));
        }
    }

    std::map<std::string, std::string> answers;
    int listener;
    std::thread worker;
};
