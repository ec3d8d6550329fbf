using System.Runtime.InteropServices;

namespace Corvane3;

/// <summary>The keyring of Linux desktops. Not all have one.</summary>
internal sealed partial class SecretService : IKeyring
{
    private const string Library = "libsecret-1.so.0", Basics = "libglib-2.0.so.0";
    private const int MessageOffset = 8; // an error begins with two numbers

    /// <summary>The library finds a secret by names and values. It keeps this table, and never changes it.</summary>
    private static readonly Lazy<nint> Marks = new(MakeMarks);

    public string? Find()
    {
        var found = secret_password_lookupv_sync(0, Marks.Value, 0, out var error);
        Check(error);
        if (found == 0) return IsKept() ? throw new IOException("The user keeps it locked.") : null;
        try { return Marshal.PtrToStringUTF8(found); }
        finally { secret_password_free(found); }
    }

    public void Keep(string secret)
    {
        _ = secret_password_storev_sync(0, Marks.Value, null, "Glyphmoor", secret, 0, out var error);
        Check(error);
    }

    /// <summary>True if the key is there, though the user has not unlocked it: a new one would take its place.</summary>
    private static bool IsKept()
    {
        var items = secret_service_search_sync(0, 0, Marks.Value, 0, 0, out var error); // one at most, and once a run, so it is not freed
        Check(error);
        return items != 0;
    }

    private static void Check(nint error)
    {
        if (error == 0) return;
        var message = Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(error, MessageOffset));
        g_error_free(error);
        throw new IOException(message);
    }

    private static nint MakeMarks()
    {
        if (!NativeLibrary.TryLoad(Library, out _) || !NativeLibrary.TryLoad(Basics, out var basics)) throw new IOException("This system has no keyring.");
        var marks = g_hash_table_new(NativeLibrary.GetExport(basics, "g_str_hash"), NativeLibrary.GetExport(basics, "g_str_equal"));
        _ = g_hash_table_insert(marks, Marshal.StringToCoTaskMemUTF8("application"), Marshal.StringToCoTaskMemUTF8("Glyphmoor"));
        return marks;
    }

    [LibraryImport(Library)]
    private static partial nint secret_password_lookupv_sync(nint schema, nint attributes, nint cancellable, out nint error);

    [LibraryImport(Library)]
    private static partial nint secret_service_search_sync(nint service, nint schema, nint attributes, int flags, nint cancellable, out nint error);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int secret_password_storev_sync(
        nint schema, nint attributes, string? collection, string label, string password, nint cancellable, out nint error);

    [LibraryImport(Library)]
    private static partial void secret_password_free(nint password);

    [LibraryImport(Basics)]
    private static partial nint g_hash_table_new(nint hash, nint equal);

    [LibraryImport(Basics)]
    private static partial int g_hash_table_insert(nint table, nint key, nint value);

    [LibraryImport(Basics)]
    private static partial void g_error_free(nint error);
}
