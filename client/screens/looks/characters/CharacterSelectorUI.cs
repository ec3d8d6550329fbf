using Corvane3.Data;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The view of the character screen: the duelists series by series, and the portrait and profile of the chosen one.</summary>
public sealed class CharacterSelectorUI : ChooserUI
{
    private string player = "0";
    private string? detailId;

    private static Characters Catalog => CharacterSelector.characters;

    private Option<string> Chosen => SeatOptions.Character(CharacterSelector.Mode, player);

    private string ChosenId => Config.Get(Chosen);

    public override void ShowEvent()
    {
        base.ShowEvent();
        Title!.Text = CharacterSelector.condition switch
        {
            CharacterSelector.Condition.Watch => Loc.Text("Watching Character"),
            CharacterSelector.Condition.Replay => Loc.Text("Replay Character"),
            _ => Loc.Text("Duel Character"),
        };
        Part("VoiceHint").Active = !Config.Get(ModeOptions.Voice.In(CharacterSelector.Mode));
        detailId = null;
        FirstSeat.SetToggleOn();
    }

    public override void SwitchPlayer(string seat)
    {
        player = seat;
        var series = Catalog.GetCharacterSeries(ChosenId);
        Tabs.First(tab => tab.page == series).SetToggleOn();
        ShowDetail(ChosenId);
    }

    public override void ShowPage(string page) =>
        ShowTiles(page, () => OfferedOn(page).Select(MakeTile)).Find(tile => tile.characterID == ChosenId)?.Mark();

    /// <summary>Null for a picture that does not exist.</summary>
    internal static async Task<Texture?> LoadPortraitAsync(string id, string suffix = "")
    {
        var assets = Program.instance.Assets;
        var address = id == CharacterSelector.WhoeverPlays ? "Menu-Same" : Characters.CHARACTER_ADDRESS_PREFIX + id + suffix;
        return assets.Has(address) ? await assets.Catalog.LoadAsync<Texture>(address) : null;
    }

    internal void Choose(string id)
    {
        Config.Set(Chosen, id);
        if (Program.instance.kelcore is { showing: true } duel) duel.GetUI<KelCoreUI>()?.Avatars.CheckCharaFace();
    }

    internal void ShowDetail(string id)
    {
        if (id == detailId) return;
        detailId = id;
        Manager!.GetElement<Label>("TextDetailName")!.Text = CharacterSelector.NameOf(id);
        Manager.GetElement<Label>("TextDetailDescription")!.Text = Cid2Zdk.ReplaceWithCardName(Catalog.GetProfile(id)).ReplaceLineEndings("");
        Track(ShowPortraitAsync(id));
    }

    /// <summary>The ids of a series. The first one begins with the way back to the seat's own character.</summary>
    private static IEnumerable<string> OfferedOn(string page)
    {
        var duelists = Catalog.GetSeriesCharacters(page).Where(duelist => !duelist.notReady).Select(duelist => duelist.id);
        return page == Catalog.GetCharacterSeries(CharacterSelector.WhoeverPlays) ? duelists.Prepend(CharacterSelector.WhoeverPlays) : duelists;
    }

    private SelectionToggle_CharacterItem MakeTile(string id)
    {
        var tile = AddTile<SelectionToggle_CharacterItem>("ItemCharacter");
        tile.characterID = id;
        tile.Refresh();
        return tile;
    }

    private async Task ShowPortraitAsync(string id)
    {
        var image = Manager!.GetElement<Picture>("ImageDetail")!;
        image.Node.Active = false;
        if (await LoadPortraitAsync(id, "_2") is not { } portrait || !this.Alive() || id != detailId) return;
        (image.Texture, image.Node.Active) = (portrait, true);
    }
}
