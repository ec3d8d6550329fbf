namespace Corvane3.Net;

public enum WebFailure
{
    None,

    /// <summary>No answer: no such server, no way to it, a certificate refused, the time limit reached.</summary>
    Connection,

    /// <summary>The server answered with a status of 400 or more, or named another address to which the request must not go.</summary>
    Status,

    /// <summary>The answer cannot be used or stored.</summary>
    Data,

    /// <summary>The caller gave up, or the program ends.</summary>
    Canceled,
}
