using System.Text;

namespace Corvane3.Net;

/// <summary>What came of a web request. An error status keeps the body that the server sent with it.</summary>
public sealed class WebResult
{
    private static readonly Dictionary<string, string> NoHeaders = [];

    /// <summary>0 when the server did not answer.</summary>
    public int Status { get; init; }

    /// <summary>The headers by name, whatever its case.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; init; } = NoHeaders;

    /// <summary>Empty when the body went to a file.</summary>
    public byte[] Bytes { get; init; } = [];

    public WebFailure Failure { get; init; }

    /// <summary>Says in words what failed.</summary>
    public string Error { get; init; } = "";

    /// <summary>Whether the connection failed because the server's certificate was not accepted.</summary>
    public bool CertificateRefused { get; init; }

    public bool Succeeded => Failure == WebFailure.None;

    public string Text
    {
        get
        {
            using var reader = new StreamReader(new MemoryStream(Bytes), Encoding.UTF8);
            return reader.ReadToEnd();
        }
    }

    /// <summary>Returns a header; empty if there is none.</summary>
    public string Header(string name) => Headers.GetValueOrDefault(name, "");
}
