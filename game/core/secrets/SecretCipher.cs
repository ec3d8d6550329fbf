using System.Security.Cryptography;
using System.Text;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>
/// Encrypts secrets that have to be stored in files. The system keeps the key: Linux and macOS in the user's keyring, Windows as a file that only it can open.
/// Where there is no keyring, the key lies in a file that only the user can read.
/// </summary>
internal sealed class SecretCipher(DataFolder folder)
{
    private const string Prefix = "sealed:";
    private const int KeySize = 32;
    private const int NonceSize = 12;
    private const int TagSize = 16;

    private readonly Lock gate = new();
    private byte[]? key;

    /// <summary>Why the keyring gave no key. It is asked once a run: each time the user may have to answer.</summary>
    private string? refusal;

    private string KeyPath => folder.PathOf("Data/secret.key");

    /// <summary>One line of text. The same secret always gives the same, so that files change only when a secret does.</summary>
    public string Seal(string secret)
    {
        var plain = Encoding.UTF8.GetBytes(secret);
        var key = GetKeyToSeal();
        var sealedBytes = new byte[NonceSize + TagSize + plain.Length];
        var nonce = sealedBytes.AsSpan(0, NonceSize);
        HMACSHA256.HashData(key, plain).AsSpan(0, NonceSize).CopyTo(nonce);
        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(nonce, plain, sealedBytes.AsSpan(NonceSize + TagSize), sealedBytes.AsSpan(NonceSize, TagSize));
        return Prefix + Convert.ToBase64String(sealedBytes);
    }

    /// <summary>A text that was never sealed is its own secret. Null if it was sealed with a key that is gone.</summary>
    public string? Open(string text)
    {
        if (!text.StartsWith(Prefix, StringComparison.Ordinal)) return text;
        try
        {
            var sealedBytes = Convert.FromBase64String(text[Prefix.Length..]);
            if (sealedBytes.Length < NonceSize + TagSize) return null;
            var plain = new byte[sealedBytes.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(GetKey(), TagSize);
            cipher.Decrypt(sealedBytes.AsSpan(0, NonceSize), sealedBytes.AsSpan(NonceSize + TagSize), sealedBytes.AsSpan(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception problem) when (problem is CryptographicException or FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"A stored secret cannot be opened and has to be entered again: {problem.Message}");
            return null;
        }
    }

    /// <summary>A file comes first: it was made when there was no keyring, and what it has sealed is still there.</summary>
    private byte[] GetKey()
    {
        lock (gate) return key ??= ReadKey() ?? (folder.Keyring is { } keyring ? AskOnce(keyring) : MakeKey());
    }

    private byte[] GetKeyToSeal()
    {
        try { return GetKey(); }
        catch (IOException closed) when (refusal is not null) // else there is a key file, which cannot be read now
        {
            Log.Warn($"The key to stored secrets is kept in a file: {closed.Message}");
            lock (gate) return key ??= MakeKey();
        }
    }

    private byte[] AskOnce(IKeyring keyring)
    {
        if (refusal is not null) throw new IOException(refusal);
        try { return KeyIn(keyring); }
        catch (IOException closed)
        {
            refusal = closed.Message;
            throw;
        }
    }

    private static byte[] KeyIn(IKeyring keyring)
    {
        var key = new byte[KeySize];
        if (keyring.Find() is { } kept)
            return Convert.TryFromBase64String(kept, key, out var length) && length == KeySize ? key : throw new IOException("The keyring has no key of ours.");
        RandomNumberGenerator.Fill(key);
        keyring.Keep(Convert.ToBase64String(key));
        return key;
    }

    /// <summary>Null if there is no key, or one that is damaged or another user's: what it sealed is lost either way.</summary>
    private byte[]? ReadKey()
    {
        if (!File.Exists(KeyPath)) return null;
        try
        {
            var stored = File.ReadAllBytes(KeyPath);
            var read = OperatingSystem.IsWindows() ? ProtectedData.Unprotect(stored, null, DataProtectionScope.CurrentUser) : stored;
            return read.Length == KeySize ? read : null;
        }
        catch (Exception closed) when (closed is CryptographicException or UnauthorizedAccessException) { return null; }
    }

    private byte[] MakeKey()
    {
        var made = RandomNumberGenerator.GetBytes(KeySize);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(Path.GetDirectoryName(KeyPath)!);
        File.Delete(KeyPath); // in its place can be a link, and what that leads to would be lost
        using var file = new FileStream(KeyPath, options);
        file.Write(OperatingSystem.IsWindows() ? ProtectedData.Protect(made, null, DataProtectionScope.CurrentUser) : made);
        return made;
    }
}
