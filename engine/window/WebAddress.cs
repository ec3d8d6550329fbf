namespace Corvane3.Engine.Window;

/// <summary>Decides which addresses may leave the game. Others could start programs on the user's machine.</summary>
public static class WebAddress
{
    public static bool IsAllowed(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var parsed) && (parsed.Scheme == Uri.UriSchemeHttp || parsed.Scheme == Uri.UriSchemeHttps);
}
