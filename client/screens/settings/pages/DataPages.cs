using Corvane3.Loop;
using Corvane3.Server;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>The rows of the tabs that act on files: Import and Export, and Expansions.</summary>
internal static class DataPages
{
    private static Program Game => Program.instance;

    public static SettingSection[] Port() =>
    [
        new("Import",
            Operation("Import", "Import Files", "Decks, replays, expansions, card art and animated art", () => PortHelper.ImportFiles().Forget()),
            new ActionSetting("ImportBG", "Import a Background", "Your own picture behind the menus", () => PortHelper.ImportBG().Forget())),
        new("Export",
            new ActionSetting("ExportDeck", "Export Decks", "Copies all decks and their groups into a folder", () => PortHelper.ExportAllDecks().Forget()),
            new ActionSetting("ExportReplay", "Export Replays", "Copies all replays into a folder", () => PortHelper.ExportAllReplays().Forget()),
            new ActionSetting("ExportPicture", "Export Saved Card Pictures", "Moves them into a folder", () => PortHelper.ExportAllPictures().Forget())),
        new("Clear",
            Clearing("ClearPicture", "Delete Imported Card Art", "Delete all imported card art?", Program.PATH_ALT_ART, ImportedFiles.ClearPictures),
            Clearing("ClearArtVideos", "Delete Animated Art",
                "Delete all animated card art?@nYou can also turn animations off in the system settings.", Program.PATH_VIDEO_ART, ImportedFiles.ClearVideos)),
    ];

    public static SettingSection[] Expansions(PackDownloads downloads) =>
    [
        new("Expansions",
            new SwitchSetting(GameOptions.Expansions, "Use Expansions", "Adds the cards of installed packs to the game")
            {
                Label = "ExpansionSupport", Guard = SettingGuards.Option, Apply = () => Game.InitializeForDataChange(),
            },
            Operation("UpdatePrerelease", "Update Early Cards", "Fetches the cards that are not released yet", Game.setting.UpdatePrerelease)
                with { Status = () => downloads.PrereleaseStatus, HasEffect = () => Settings.GetPrereleasePackUrl() != "" },
            Operation("DonwloadZPK", "Download a Card Pack", "Installs a .zpk or .zip file from a web address", Game.setting.DownloadZPK)
                with { Status = () => downloads.PackStatus },
            new ActionSetting("CardGuide", "Make Your Own Cards", "Opens a guide that comes with an example pack", CardGuide.Open)),
        new("Clear",
            Clearing("ClearExpansions", "Delete All Expansions", "Delete all imported expansions?", Program.PATH_EXPANSIONS, ImportedFiles.ClearExpansions)),
        new("Installed"), // last, since its rows come late and must not push others from under the pointer
    ];

    /// <summary>The row of an installed expansion. A press shows all of its mistakes.</summary>
    public static Setting Expansion(ExpansionReport report)
    {
        var mistakes = report.Problems.Count == 0 ? Loc.Text("No mistakes were found.") : string.Join('\n', report.Problems);
        return new ActionSetting(report.File, report.File, report.Problems.FirstOrDefault() ?? "",
            () => Game.ui_.ShowText(report.File, mistakes, PopupTextAlignment.Left))
        {
            IsTranslated = true,
            Status = () => report.Cards is { } cards ? Loc.Text(cards == 1 ? "1 card" : "{0} cards", cards) : Loc.Text("Banlist"),
        };
    }

    private static ActionSetting Operation(string label, string title, string note, Action run) =>
        new(label, title, note, run) { Guard = SettingGuards.Operation };

    /// <summary>Empties a folder after a question that names its files.</summary>
    private static ActionSetting Clearing(string label, string title, string question, string folder, Action clear) => Operation(label, title, "", () =>
        Game.ui_.Confirm(Loc.Text("Clear All"), $"{Loc.Text(question)}\n{MessageManager.Abridged(ImportedFiles.NamesIn(folder))}".TrimEnd(),
            Loc.Text("OK"), Loc.Text("Cancel"), warning: true, onYes: clear));
}
