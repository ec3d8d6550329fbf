using System.Runtime.InteropServices;
using System.Text;

namespace Corvane3;

/// <summary>The keyring of macOS.</summary>
internal sealed partial class Keychain : IKeyring
{
    private const string Library = "/System/Library/Frameworks/Security.framework/Security";
    private const int NotFound = -25300;

    private static ReadOnlySpan<byte> Service => "Glyphmoor"u8;

    private static ReadOnlySpan<byte> Account => "data"u8;

    public string? Find()
    {
        var result = SecKeychainFindGenericPassword(0, Service.Length, Service, Account.Length, Account, out var length, out var found, 0);
        if (result == NotFound) return null;
        Check(result);
        try { return Marshal.PtrToStringUTF8(found, length); }
        finally { _ = SecKeychainItemFreeContent(0, found); }
    }

    public void Keep(string secret)
    {
        var text = Encoding.UTF8.GetBytes(secret);
        Check(SecKeychainAddGenericPassword(0, Service.Length, Service, Account.Length, Account, text.Length, text, 0));
    }

    private static void Check(int result)
    {
        if (result != 0) throw new IOException($"The keychain answers {result}.");
    }

    [LibraryImport(Library)]
    private static partial int SecKeychainFindGenericPassword(
        nint keychain, int serviceLength, ReadOnlySpan<byte> service, int accountLength, ReadOnlySpan<byte> account,
        out int length, out nint secret, nint item);

    [LibraryImport(Library)]
    private static partial int SecKeychainAddGenericPassword(
        nint keychain, int serviceLength, ReadOnlySpan<byte> service, int accountLength, ReadOnlySpan<byte> account,
        int length, ReadOnlySpan<byte> secret, nint item);

    [LibraryImport(Library)]
    private static partial int SecKeychainItemFreeContent(nint attributes, nint secret);
}
