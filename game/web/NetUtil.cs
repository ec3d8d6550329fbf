using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Corvane3.Net;

/// <summary>Checks links that the player has typed.</summary>
public static class NetUtil
{
    /// <summary>The link as it is checked and requested: "http://" is assumed when it names no web scheme.</summary>
    public static string WithScheme(string inputUrl) =>
        inputUrl.StartsWith("http://", StringComparison.OrdinalIgnoreCase) || inputUrl.StartsWith("https://", StringComparison.OrdinalIgnoreCase)
            ? inputUrl
            : "http://" + inputUrl;

    public static bool IsValidUrl(string? inputUrl) =>
        !string.IsNullOrEmpty(inputUrl) && Uri.TryCreate(WithScheme(inputUrl), UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>True for a valid link that has one of the extensions anywhere in it.</summary>
    public static bool IsValidDownloadUrl(string? inputUrl, IEnumerable<string> supportExtensions) =>
        IsValidUrl(inputUrl) && supportExtensions.Any(extension => inputUrl!.Contains(extension, StringComparison.OrdinalIgnoreCase));

    /// <summary>Accepts any certificate. Use it for <see cref="WebCall.AcceptCertificate"/> only, and only if the player has confirmed a warning.</summary>
    public static bool AcceptAllCertificateHandler(X509Certificate? certificate, SslPolicyErrors errors) => true;
}
