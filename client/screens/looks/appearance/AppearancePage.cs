using Corvane3.Duel.ArcanSharp;
using static Corvane3.Items;

namespace Corvane3.UI;

/// <summary>One kind of cosmetics on the appearance screen: what it offers, and where the choice is kept in the context being edited.</summary>
internal sealed record AppearancePage(string Name, ItemType Kind, Func<Deck, int>? OfDeck = null, Action<Deck, int>? SetInDeck = null)
{
    private static readonly AppearancePage[] All =
    [
        new("Wallpaper", ItemType.Wallpaper),
        new("Face", ItemType.Face),
        new("Frame", ItemType.Frame),
        new("Case", ItemType.Case, deck => deck.Case, (deck, code) => deck.Case = code),
        new("Protector", ItemType.Protector, deck => deck.Protector, (deck, code) => deck.Protector = code),
        new("Field", ItemType.Mat, deck => deck.Field, (deck, code) => deck.Field = code),
        new("Grave", ItemType.Grave, deck => deck.Grave, (deck, code) => deck.Grave = code),
        new("Stand", ItemType.Stand, deck => deck.Stand, (deck, code) => deck.Stand = code),
        new("Mate", ItemType.Mate, deck => deck.Mate, (deck, code) => deck.Mate = code),
    ];

    /// <summary>The code that is chosen now; -1 when the stored text is no number.</summary>
    public int Chosen => PremiumMateRules.GetBaseMateId(Appearance.IsEditingDeck ? OfDeck!(EditedDeck) : NumberOf(Config.Get(Option)));

    public static Deck EditedDeck => DeckEditor.Deck!;

    private static Program Game => Program.instance;

    private ItemOption Option => Kind == ItemType.Wallpaper ? ClientOptions.Wallpaper : SeatOptions.Item(Appearance.Mode, Name, Appearance.player);

    /// <summary>Null for the pages without tiles.</summary>
    public static AppearancePage? Named(string name) => Array.Find(All, page => page.Name == name);

    /// <summary>Tells the room, if the player sits in one, how the own side looks now.</summary>
    public static void AnnounceToRoom()
    {
        if (Game.room.showing && RoomServant.SelfType < Net.RoomSeat.MaxDuelists) TcpHelper.CtosMessage_UpdateAppearanceFromCurrentDeck();
    }

    public IEnumerable<AppearanceOption> Options()
    {
        var options = PremiumMateRules.FilterAppearanceMateItems(Game.items.ListOf(Kind)).Where(item => !item.notReady)
            .Select(item => new AppearanceOption(item.id, item.name, item.description));
        if (Kind == ItemType.Mate)
            options =
                options.Concat(GuestMates.Cards().Select(card => new AppearanceOption(card.Id, card.Name ?? "", card.GetDescription(false), IsCard: true)));
        return Appearance.IsEditingDeck ? options : options.Concat(SpecialOptions());
    }

    /// <summary>Stores a choice. The task ends when the cache of faces, frames and sleeves has followed.</summary>
    public Task ChooseAsync(int code)
    {
        if (code == Chosen) return Task.CompletedTask;
        if (Appearance.IsEditingDeck)
        {
            SetInDeck!(EditedDeck, code);
            return Task.CompletedTask;
        }
        Config.Set(Option, $"{code}");
        var isOwnDuelSeat = Appearance.condition == Appearance.Condition.Duel && Appearance.player == "0" && Kind != ItemType.Wallpaper;
        if (isOwnDuelSeat && (OfDeck is null || Config.Get(GameOptions.OverrideDeckAppearance))) AnnounceToRoom();
        return Appearance.Assets.ReloadAsync(Appearance.Mode, Kind, Appearance.player);
    }

    private IEnumerable<AppearanceOption> SpecialOptions()
    {
        if (ListHaveNone(Kind)) yield return new(CODE_NONE, Loc.Text("None"), Loc.Text("Shows nothing."));
        if (ListHaveRandom(Kind)) yield return new(CODE_RANDOM, Loc.Text("Random"), Loc.Text("Picks a new one each time."));
        if (ListHaveSame(Kind)) yield return new(CODE_SAME, Loc.Text("Same"), Loc.Text("Matches the field."));
        if (ListHaveDIY(Kind)) yield return new(CODE_DIY, Loc.Text("Custom"), CustomFaceFiles());
        if (Kind == ItemType.Mat)
            yield return new(CODE_SAME, Loc.Text("Same"), Loc.Text("Matches my field."), IsOpponentOnly: true);
    }

    private static string CustomFaceFiles() => $"""
        {Loc.Text("My icon: ")}
        Picture/DIY/{Appearance.meString}.png
        {Loc.Text("Opponent's icon: ")}
        Picture/DIY/{Appearance.opString}.png
        {Loc.Text("My partner's icon: ")}
        Picture/DIY/{Appearance.meTagString}.png
        {Loc.Text("Opponent's partner's icon: ")}
        Picture/DIY/{Appearance.opTagString}.png
        """;
}
