namespace Corvane3.Net;

/// <summary>Ends an exchange from within.</summary>
internal sealed class WebExchangeException(WebFailure failure, string message) : Exception(message)
{
    public WebFailure Failure { get; } = failure;
}
