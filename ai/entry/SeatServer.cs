using System.Net;

namespace Auton;

/// <summary>Starts a seat for every HTTP request that names one. Accepts requests from this machine only.</summary>
public sealed class SeatServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly Action<AutonInfo> run;
    private volatile bool isClosed;

    /// <summary>Listens on a port. Each seat is run on its own thread.</summary>
    public SeatServer(int port, Action<AutonInfo> run)
    {
        this.run = run;
        listener.Prefixes.Add($"http://127.0.0.1:{port}/");
        listener.Start();
    }

    /// <summary>Answers requests until the server is disposed.</summary>
    public void Serve()
    {
        while (!isClosed)
        {
            try
            {
                Answer(listener.GetContext());
            }
            catch (Exception closing) when (isClosed && closing is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                return;
            }
        }
    }

    public void Dispose()
    {
        isClosed = true; // the listener itself says so only after it has woken who waits
        listener.Close();
    }

    private void Answer(HttpListenerContext context)
    {
        using var response = context.Response;
        response.StatusCode = (int)HttpStatusCode.BadRequest;
        try
        {
            if (SeatRequest.Read(context.Request.RawUrl ?? "") is not { } info) return;
            new Thread(() => run(info)) { IsBackground = true, Name = $"AI seat {info.Name}" }.Start();
            response.StatusCode = (int)HttpStatusCode.OK;
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            Logger.WriteErrorLine($"Parse Http Request Error: {failure.Message}");
        }
    }
}
