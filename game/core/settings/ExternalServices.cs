using System.Text.Json;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3;

/// <summary>
/// The servers of others that the game can use, from "Data/Services.json". Each is empty unless that file names it:
/// what needs it is then off, without a request and without a wait. Addresses have no slash at their end.
/// </summary>
public sealed class ExternalServices
{
    public const string FileName = "Services.json";

    /// <summary>Repository whose releases hold the game's data and its updates.</summary>
    public string DataReleases { get; init; } = "";

    /// <summary>Repository whose releases hold the program itself.</summary>
    public string ProgramReleases { get; init; } = "";

    /// <summary>File server with the packs of cards not yet released.</summary>
    public string CardPacks { get; init; } = "";

    /// <summary>Repository with the translations of those packs.</summary>
    public string TranslatedCardPacks { get; init; } = "";

    /// <summary>Card database that tells which card codes have changed.</summary>
    public string CardCodeChanges { get; init; } = "";

    /// <summary>The online platform: accounts, statistics and matches.</summary>
    public string PlatformApi { get; init; } = "";

    /// <summary>The online platform's files: its list of apps with the news, and banlists.</summary>
    public string PlatformContent { get; init; } = "";

    /// <summary>The online platform's web site, where players make an account.</summary>
    public string PlatformSite { get; init; } = "";

    /// <summary>Host name of the online platform's duel server.</summary>
    public string PlatformDuels { get; init; } = "";

    /// <summary>The duel server's port for the ranked arena.</summary>
    public int PlatformRankedPort { get; init; } = 8911;

    /// <summary>The websocket that lists running duels, if it is not at its usual port of the duel server.</summary>
    public string PlatformWatch { get; init; } = "";

    /// <summary>The numbers that room passwords are scrambled with. They must be those of the platform's duel server.</summary>
    public RoomKeys PlatformRoomKeys { get; init; } = new();

    public string DeckCloud { get; init; } = "";

    /// <summary>Host name of the site in links that share a deck.</summary>
    public string DeckSharing { get; init; } = "";

    /// <summary>Host name that links in the news carry, and the one to open in its place.</summary>
    public string NewsHost { get; init; } = "";

    /// <inheritdoc cref="NewsHost"/>
    public string NewsHostNow { get; init; } = "";

    /// <summary>Host name of the duel server that the join page offers first.</summary>
    public string PublicDuels { get; init; } = "";

    public static ExternalServices Read(DataFolder folder)
    {
        var path = folder.PathOf("Data/" + FileName);
        if (!File.Exists(path)) return new ExternalServices();
        try { return Json.Read<ExternalServices>(File.ReadAllText(path)); }
        catch (Exception problem) when (problem is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Cannot use {path}, so the game stays offline: {problem.Message}");
            return new ExternalServices();
        }
    }

    /// <summary>The address of something that a service has; empty when there is no such service.</summary>
    public static string At(string service, string path) => service.Length == 0 ? "" : service.TrimEnd('/') + path;
}
