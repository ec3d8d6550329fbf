using System.Diagnostics.CodeAnalysis;

namespace Corvane3.Net;

/// <summary>A service's reply, read as a record, or why there is none. The error never quotes the body, which may hold a secret.</summary>
internal sealed record JsonReply<T>(WebResult Result, T? Value, string Error) where T : class
{
    [MemberNotNullWhen(true, nameof(Value))]
    public bool Succeeded => Value is not null;

    /// <summary>True if the request was canceled, so that there is nothing to report.</summary>
    public bool WasCanceled => Result.Failure == WebFailure.Canceled;
}
