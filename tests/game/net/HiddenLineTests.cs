using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using FsCheck.Xunit;

namespace Corvane3.Tests.Game;

public class HiddenLineTests
{
    [Property]
    public void Whatever_is_hidden_can_be_revealed(byte[] bytes)
    {
        var hidden = HiddenText.Hide(bytes);
        Assert.Equal((16 + 8 * bytes.Length + 2) / 3, hidden.Length);
        Assert.Equal(bytes.Length == 0 ? null : bytes, HiddenText.Reveal(hidden, bytes.Length));
        Assert.Null(HiddenText.Reveal(hidden, bytes.Length - 1));
        Assert.Null(HiddenText.Reveal(hidden + "a", bytes.Length));
    }

    [Fact]
    public void Players_see_each_others_looks_but_no_nonsense()
    {
        var sent = new OnlineAppearanceData
        {
            Case = 1080005, Protector = 1080005, Mate = -3, DeckName = "../Moor\nfolk " + new string('x', 28) + "🌙🌙", CharacterId = "osk",
        };
        Assert.True(OnlineAppearanceSync.TryParse(OnlineAppearanceSync.Encode(sent), out var seen));
        Assert.Equal((1080005, 1070001, 1000001, 0), (seen.Case, seen.Protector, seen.Mate, seen.Face));
        Assert.Equal("..Moorfolk " + new string('x', 28), seen.DeckName); // half a moon would be none
        Assert.Equal("osk", seen.CharacterId);
        Assert.True(OnlineAppearanceSync.TryParse(OnlineAppearanceSync.Encode(sent with { Grave = 8888, Mate = 89631139, Face = 9999 }), out seen));
        Assert.Equal((8888, 89631139, 1010001), (seen.Grave, seen.Mate, seen.Face)); // "same as the field", and the companion of a card

        var dressed = new OnlineAppearanceData
        {
            Case = 1080002, Protector = 1070003, Field = 1090004, Grave = 1100005, Stand = 1110006, Mate = 1000007, Face = 1010008, Frame = 1030009,
            DeckName = "Moor", CharacterId = "osk", DeckGroup = "Folk",
        };
        Assert.True(OnlineAppearanceSync.TryParse(OnlineAppearanceSync.Encode(dressed), out seen));
        Assert.Equal(dressed, seen);

        Assert.False(OnlineAppearanceSync.IsSyncMessage("\u202C\u202C\u202C\u200B"));       // a character's line
        Assert.False(OnlineAppearanceSync.TryParse(OnlineAppearanceSync.Encode(sent)[..^30], out _));
    }

    [Fact]
    public void A_player_whose_own_look_goes_before_the_decks_still_shows_its_case()
    {
        using var folder = new TestFolder();
        Config.Set(GameOptions.OverrideDeckAppearance, true);
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Protector", "0"), "1070009");

        var look = DeckAppearance.Of(new Deck { Case = 1080007, Protector = 1070003 }, new("", "Mine"));

        Assert.Equal((1080007, 1070009), (look.Case, look.Protector));
    }
}
