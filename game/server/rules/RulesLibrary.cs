using System.Security.Cryptography;
using System.Text.Json;
using Corvane3.Loop;

namespace Corvane3.Server;

/// <summary>
/// The native rules library that the option "RulesLibrary" names. It can do all that the player can on this computer, and options may come
/// from anybody, so it is used only once the player has allowed this very file.
/// </summary>
public sealed class RulesLibrary
{
    private const string Allowed = "allowed", Refused = "refused";

    private readonly DataFolder folder;
    private readonly string name;

    private RulesLibrary(DataFolder folder, string name)
    {
        (this.folder, this.name) = (folder, name);
        // Whatever begins so may name another computer, which must not even be asked for the file.
        IsElsewhere = name.Length > 1 && name[0] is '/' or '\\' && name[1] is '/' or '\\';
        FullName = IsElsewhere ? name : Path.GetFullPath(folder.PathOf(name));
        IsElsewhere |= Drive.IsNetwork(FullName);
    }

    public string FullName { get; }

    /// <summary>The file lies on another computer, so it is never used.</summary>
    public bool IsElsewhere { get; }

    /// <summary>The player's answer for this file; null if there is none. A file with other content is another file.</summary>
    public bool? IsAllowed
    {
        get => ReadAnswers().GetValueOrDefault(FullName)?.Split(' ') is [var word, var content] && content == Content() ? word == Allowed : null;
        set
        {
            var answers = ReadAnswers();
            answers[FullName] = $"{(value == true ? Allowed : Refused)} {Content()}";
            try { Json.SaveToFile(folder.TrustFile, answers); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { folder.ReportNoAccess(folder.TrustFile, failure); }
        }
    }

    /// <summary>Null if the options name none.</summary>
    public static RulesLibrary? In(DataFolder folder) =>
        folder.Config.Get(GameOptions.RulesLibrary) is { Length: > 0 } name ? new RulesLibrary(folder, name) : null;

    public override string ToString() => name;

    private SortedDictionary<string, string> ReadAnswers()
    {
        try { return File.Exists(folder.TrustFile) ? Json.Read<SortedDictionary<string, string>>(File.ReadAllText(folder.TrustFile)) : []; }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{folder.TrustFile} cannot be read: {failure.Message}");
            return [];
        }
    }

    private string Content()
    {
        if (!File.Exists(FullName)) return "missing";
        using var file = File.OpenRead(FullName);
        return Convert.ToHexString(SHA256.HashData(file));
    }
}
