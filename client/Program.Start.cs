using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Characters;

namespace Corvane3;

public sealed partial class Program
{
    private const double CoverSeconds = 0.45;
    private const float CoverEnd = 3;
    private const double PageTimeout = 8;
    private const double RestSeconds = 0.5;

    /// <summary>The version that the player reads.</summary>
    public static string Version { get; } = typeof(Program).Assembly.GetName().Version!.ToString(3);

    /// <summary>The screen that shows how the start goes on, until there is a menu.</summary>
    public Boot? BootScreen { get; internal set; }

    /// <summary>The order in which managers start and are stepped.</summary>
    private IEnumerable<Manager> ManagersInOrder => new Manager?[] { texture_, ui_, camera_, audio_, background_, message_ }.OfType<Manager>();

    /// <summary>Starts managers and screens, one after another. The game's data may be on their way already.</summary>
    public async Task Initialize(Task<bool>? data = null)
    {
        foreach (var folder in (string[])[PATH_DECK, PATH_EXPANSIONS]) MakeFolder(folder);
        if (!HasDeepLinkArgs) menu.PreloadUI();
        var packs = ABLoader.CacheAetherfallOutDuelBundles();
        var characters = CharacterRegistry.Init();
        var steps = new StartSteps();
        var cover = ui_.AddCover("BootCover").Get<TweenPanelManager>()!; // looks like the boot screen, and goes more softly

        Boot.SetStatus(Loc.Text("Loading data"), 0.15f);
        await steps.Run("ResourceManager", () => LoadAll(data));
        Boot.SetStatus(Loc.Text("Starting up"), 0.3f);
        await steps.Run("ABLoader Ae bundles", () => packs);
        steps.Mark("Items.asset");
        steps.Mark("CardRenderer");
        StartSteps.Try("items.Initialize", items.Initialize);
        SystemEvent.OnLanguageChange += items.Initialize;
        steps.Mark("items.Initialize");
        steps.Mark("BanlistManager"); // came with the other data
        await steps.Run("CardImageLoader", CardImageLoader.InitializeAsync);
        await steps.Run("InitializeAllManagers", InitializeAllManagersAsync);
        await steps.Run("characters", () => characters);
        menu.GetUI<MainMenuReactUI>()?.BumpData(); // its page has been there for a while, and shows the deck in use
        Boot.SetStatus(Loc.Text("Starting up"), 0.4f);
        InitializeAllServants();
        steps.Mark("InitializeAllServants");
        Boot.SetStatus(Loc.Text("Entering the game"), 1);
        if (!HasDeepLinkArgs) await StartSteps.Try("React screens", () => WaitForScreenAsync(menu));
        steps.Mark("React screens");

        Boot.Retire(0);
        InstallHotReload();
        StartSteps.Try("Quillnet", StartPlatform);
        Task.Run(() => SafeFile.DeleteUnfinished(DataFolder.Current.PathOf("."))).Forget();
        await Frame.DelayReal(CoverSeconds);
        cover.Hide();
        if (!HasDeepLinkArgs) StartSteps.Try("questions", () => AskAboutRulesLibrary(then: Unsaved.Offer));
        cover.Node.Destroy(CoverEnd);
        if (WarmsPages && !HasDeepLinkArgs) WarmReactScreensAsync().Forget();
    }

    /// <summary>Where a link leads to a drive that is missing, there is no folder, but none can be made either.</summary>
    private static void MakeFolder(string path)
    {
        try { Directory.CreateDirectory(DataFolder.Current.PathOf(path)); }
        catch (IOException failure) { Log.Warn($"The folder {path} is missing, and cannot be made: {failure.Message}"); }
    }

    /// <summary>Asks once for each library. Until there is an answer, the built-in rules apply.</summary>
    private void AskAboutRulesLibrary(Action then)
    {
        if (RulesLibrary.In(DataFolder.Current) is not { IsElsewhere: false, IsAllowed: null } library || !File.Exists(library.FullName))
        {
            then();
            return;
        }
        var file = library.FullName.Replace('<', '‹'); // no mark in it may hide a part
        ui_.Confirm(
            Loc.Text("External Rules Library"),
            Loc.Text("The options name the rules library “[?]”. It is a program, and can do all that you can here. Do you trust it?", file),
            Loc.Text("Allow"), Loc.Text("Don't Allow"), warning: true, onYes: () => Answer(true), onNo: () => Answer(false));

        void Answer(bool isAllowed)
        {
            library.IsAllowed = isAllowed;
            then();
        }
    }

    private static async Task LoadAll(Task<bool>? underWay)
    {
        if (!await (underWay ?? DataFolder.Current.GameData.LoadAsync())) throw new InvalidDataException("the cards cannot be read");
    }

    private async Task InitializeAllManagersAsync()
    {
        await Frame.Next(); // the window has brought sound by then
        managers.Clear();
        foreach (var manager in ManagersInOrder.ToList())
        {
            StartSteps.Try(manager.GetType().Name, manager.Initialize);
            managers.Add(manager);
        }
    }

    /// <summary>Pages come up slowly the first time, so they do it one by one while the player looks at the menu.</summary>
    private async Task WarmReactScreensAsync()
    {
        Task.Run(PrepareEditorAndDuel).Forget();
        await DeckLists.RefreshAsync();
        foreach (var screen in new Servant[] { deckSelector, solo, online, room, puzzle })
        {
            await MenuAtRest();
            screen.PreloadUI();
            await WaitForScreenAsync(screen);
        }
    }

    /// <summary>Reads and paints on a worker what the first look into the deck editor, and the first duel, would else hold back frames for.</summary>
    private void PrepareEditorAndDuel()
    {
        foreach (var view in (string[])["ServantUI/DeckEditorUI", "ServantUI/KelCoreUI"]) Library.Template(view);
        TextureManager.container.PaintAhead();
    }

    /// <summary>A page that comes up holds back a frame or two, which nobody should feel under the pointer or in a duel.</summary>
    private async Task MenuAtRest()
    {
        var since = Frame.Clock.RealTime;
        await Frame.Until(() =>
        {
            if (FrontServant != menu || UserInput.IsPointerMoving) since = Frame.Clock.RealTime;
            return Frame.Clock.RealTime - since >= RestSeconds;
        }, owner: menu);
    }

    private static async Task WaitForScreenAsync(Servant screen)
    {
        var deadline = Frame.Clock.RealTime + PageTimeout;
        await Frame.Until(() => screen.servantUI is { IsPageReady: true } || Frame.Clock.RealTime >= deadline);
        if (screen.servantUI is not { IsPageReady: true })
            Log.Warn($"[KSTR boot] {screen.GetType().Name} React page did not mount in {PageTimeout}s — continuing without it.");
    }
}
