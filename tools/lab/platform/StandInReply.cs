using System.Net;
using System.Text;

namespace Corvane3.StandIn;

/// <summary>A JSON reply of the stand-in platform.</summary>
public sealed record StandInReply(object Body, int Status = 200)
{
    public static readonly StandInReply NotFound = new(new { message = "Not found" }, 404);
    public static readonly StandInReply Unauthorized = new(new { message = "Authentication Error" }, 401);

    /// <summary>Breaks off in the middle of the body, like a connection that is cut.</summary>
    public static readonly StandInReply Cut = new("");

    public async Task Send(HttpListenerResponse response)
    {
        var bytes = Encoding.UTF8.GetBytes(Json.Compact(Body));
        var isCut = ReferenceEquals(this, Cut);
        (response.StatusCode, response.ContentLength64, response.KeepAlive) = (Status, bytes.Length + (isCut ? 1 : 0), !isCut);
        await response.OutputStream.WriteAsync(bytes);
        if (isCut) response.Abort();
    }
}
