namespace Corvane3;

/// <summary>Keeps tokens and the like by name, encrypted and apart from the configuration. Any thread may call.</summary>
public static class Secrets
{
    private static SecretStore Kept => DataFolder.Current.Secrets;

    public static void Store(string name, string secret) => Kept.Store(name, secret);

    /// <summary>Null if there is no such secret.</summary>
    public static string? Read(string name) => Kept.Read(name);

    public static void Clear(string name) => Kept.Clear(name);
}
