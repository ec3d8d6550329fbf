namespace Corvane3.Net;

/// <summary>The platform's login token, kept in the secret store between runs.</summary>
internal static class LoginToken
{
    private const string None = "0";

    private static string Name => GameOptions.QuillnetToken.Key;

    public static void Store(string token) => Secrets.Store(Name, token);

    public static string? Read()
    {
        if (TakeFromConfig() is { } old) Store(old);
        return Secrets.Read(Name) is { Length: > 0 } token and not None ? token : null;
    }

    public static void Clear()
    {
        TakeFromConfig();
        Secrets.Clear(Name);
    }

    /// <summary>Takes the token out of the configuration, where older versions kept it.</summary>
    private static string? TakeFromConfig()
    {
        if (!Config.Have(Name) || Config.Get(GameOptions.QuillnetToken) is not ({ Length: > 0 } token and not None)) return null;
        Config.Set(GameOptions.QuillnetToken, None);
        Config.Save();
        return token;
    }
}
