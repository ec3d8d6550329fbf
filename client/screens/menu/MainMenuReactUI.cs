using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Puzzles;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The main menu's page.</summary>
public sealed class MainMenuReactUI : ReactServantUI
{
    private const string FacePrefix = "face:";
    private IMainMenu? menu;

    /// <summary>The cards that the player's deck shows of itself.</summary>
    private static IEnumerable<int> Showcase => DeckArt.Of(DeckKey.InUse).Cards.Distinct();

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        menu = (IMainMenu)servant;
        menu.AvailabilityChanged += BumpData;
    }

    /// <summary>Loads its cards again before it is seen, as after a duel, which needed their memory.</summary>
    public void LoadShowcase()
    {
        foreach (var code in Showcase) GetTexture($"{FacePrefix}{code}");
    }

    /// <summary>Its cards are so large that they have to be whole.</summary>
    protected override async Task<Sprite?> LoadSpriteForKeyAsync(string key) =>
        key.StartsWith(FacePrefix, StringComparison.Ordinal) && int.TryParse(key.AsSpan(FacePrefix.Length), out var code)
            && await Program.instance.ScriptPictures.Sources.WholeCard(code) is { } face ? new Sprite(face) : null;

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (menu is not null) menu.AvailabilityChanged -= BumpData;
    }

    public sealed class Bridge(MainMenuReactUI ui) : CommonBridge(ui)
    {
        private const string UnnumberedVersion = "1.0.0";
        private const int DuelsOfNewcomer = 10;

        public string GetVersionLabel() => ui.menu is { Version: not UnnumberedVersion } menu ? "v" + menu.Version : "";

        public string GetShowcaseJson() => $"[{string.Join(',', Showcase)}]";

        public bool HasWallpaper() => Program.instance.ui_.HasWallpaper;

        public void GoSolo() => Open(MenuMode.Solo);

        public void GoMultiplayer() => Open(MenuMode.Multiplayer);

        public void GoReplays() => Open(MenuMode.Replays);

        public void GoDecks() => Open(MenuMode.Decks);

        public void GoSettings() => Open(MenuMode.Settings);

        public void GoSandbox() => Open(MenuMode.Sandbox);

        public void GoLessons() => Open(MenuMode.Lessons);

        public void GoCutins() => Open(MenuMode.Cutins);

        public void GoCompanions() => Open(MenuMode.Companions);

        /// <summary>The lessons as {solved, count}, or null for a player who has solved them all or has learned by playing.</summary>
        public string GetLessonsJson()
        {
            var (solved, count) = PuzzleCatalog.LessonProgress;
            return Json.Compact(solved < count && DeckPlayCounts.Total < DuelsOfNewcomer ? new { solved, count } : null);
        }

        public void Quit()
        {
            if (!Program.exitOnReturn) ui.menu?.OnExit();
        }

        public bool IsUpdateAvailable() => ui.menu is { UpdateAvailable: true };

        public bool CanInstallUpdate() => ui.menu is { CanInstallUpdate: true };

        public void TriggerUpdate() => ui.menu?.TriggerUpdateAsync().Forget();

        public string GetUpdateStatus() => ui.menu?.UpdateStatus ?? "Idle";

        public float GetUpdateProgress() => ui.menu?.UpdateProgress ?? 0;

        public string GetUpdateVersion() => ui.menu?.UpdateVersion ?? "";

        /// <summary>Opens a screen, unless the program was started for one task only and leads nowhere else.</summary>
        private void Open(MenuMode mode)
        {
            if (!Program.exitOnReturn) ui.menu?.Open(mode);
        }
    }
}
