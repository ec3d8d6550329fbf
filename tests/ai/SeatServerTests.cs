using System.Net;
using Auton;

namespace Corvane3.Tests.Ai;

public class SeatServerTests
{
    [Fact]
    public async Task Requests_start_seats()
    {
        var port = FreePort.Find();
        var started = new TaskCompletionSource<AutonInfo>();
        using var server = new SeatServer(port, started.SetResult);
        var serving = Task.Run(server.Serve);
        using var web = new HttpClient { BaseAddress = new Uri($"http://127.0.0.1:{port}/") };

        Assert.Equal(HttpStatusCode.BadRequest, (await web.GetAsync("?name=A")).StatusCode);
        Assert.Equal(HttpStatusCode.BadRequest, (await web.GetAsync("?name=A&host=h&port=many")).StatusCode);
        Assert.Equal(HttpStatusCode.OK, (await web.GetAsync("?name=A&host=h&port=7911")).StatusCode);
        Assert.Equal("A", (await started.Task).Name);

        server.Dispose();
        await serving;
    }
}
