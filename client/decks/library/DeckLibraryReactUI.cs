using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The view of a page that lets the player choose decks. It keeps the page's place while the player is away.</summary>
public abstract class DeckLibraryReactUI : ReactServantUI
{
    /// <summary>The addresses of the pictures of the table scene, by key.</summary>
    private static readonly Dictionary<string, string> Scenery = new()
    {
        ["table"] = "InnTable",
        ["guest"] = PersonPicture.Guest,
    };

    private int resetVersion;
    private int backSignal;
    private bool nestedView;

    /// <summary>The player has left for something that was started here: the next show keeps the page's place.</summary>
    public bool launchedFromHere { get; set; }

    /// <summary>True for a page that changes the library: then every <see cref="BumpData"/> reads it again, not only a show.</summary>
    protected virtual bool RefreshesListsOnBump => false;

    public override void BumpData()
    {
        if (RefreshesListsOnBump) Program.instance.DeckLists.RefreshAsync().Forget();
        base.BumpData();
    }

    /// <summary>Sets whether the page shows a nested view. Back then raises "backSignal" instead of leaving the screen.</summary>
    public void SetNestedView(bool nested)
    {
        nestedView = nested;
        ApplyReturnAction(nested && React.IsShown);
    }

    /// <summary>Runs a hand-over to another screen, which may refuse to open.</summary>
    public void LeaveFor(Action handOver)
    {
        handOver();
        launchedFromHere = parentServant is { showing: false };
    }

    public override void ShowEvent()
    {
        if (!RefreshesListsOnBump) Program.instance.DeckLists.RefreshAsync().Forget();
        base.ShowEvent();
        if (Program.instance.lastServant == Program.instance.menu) launchedFromHere = false; // a launch may fail later, before the screen was left
        if (!launchedFromHere) SetGlobal("resetVersion", ++resetVersion);
        SetNestedView(nestedView && launchedFromHere);
        launchedFromHere = false;
    }

    protected override async Task<Sprite?> LoadSpriteForKeyAsync(string key) =>
        Scenery.TryGetValue(key, out var address) && await Program.instance.ScriptPictures.Sources.Asset(address) is { } picture ? new Sprite(picture) : null;

    /// <summary>A character without a picture is shown as somebody whom nobody knows, and not as an empty seat.</summary>
    protected override async Task<Texture?> LoadTextureForKeyAsync(string key)
    {
        if (await base.LoadTextureForKeyAsync(key) is { } picture) return picture;
        var guest = key.Split(':')[0] switch { "portrait" => PersonPicture.Guest, "avatar" => PersonPicture.GuestFace(0), _ => null };
        return guest is null ? null : await Program.instance.ScriptPictures.Sources.Asset(guest);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetGlobal("resetVersion", resetVersion);
        SetGlobal("backSignal", backSignal);
    }

    protected override void PutAway()
    {
        base.PutAway();
        ApplyReturnAction(false);
    }

    public override void AfterHideEvent()
    {
        base.AfterHideEvent();
        Config.Save();
    }

    /// <summary>Sets or removes the page's return action. One that other code has installed stays.</summary>
    private void ApplyReturnAction(bool install)
    {
        if (parentServant is not { } screen) return;
        if (install) screen.returnAction = RaiseBackSignal;
        else if (screen.returnAction == RaiseBackSignal) screen.returnAction = null;
    }

    private void RaiseBackSignal() => SetGlobal("backSignal", ++backSignal);
}
