using Corvane3.Duel.ArcanSharp;

namespace Corvane3;

/// <summary>The companions that are monsters of cards. They are in no item catalog; a card gives them their name and picture.</summary>
public static class GuestMates
{
    /// <summary>The names of the speed-format companions, for card databases that lack their cards.</summary>
    private static readonly Dictionary<int, string> BlitzformNames = new()
    {
        [120105001] = "Seven-League Courier",
        [120105010] = "Doorstep Imp",
        [120110001] = "Weathercock Drake",
        [120110006] = "Ashpan Hound",
        [120110010] = "Millrace Otter",
        [120115001] = "Witch of the Short Cut",
        [120120003] = "Peat Colossus",
        [120120018] = "Tin Whistler",
        [120120024] = "Thistledown Knight",
        [120120025] = "Buttermilk Gnome",
        [120120029] = "Hasty Snail",
        [120130016] = "Haystack Lurker",
        [120130026] = "Candle-End Moth",
        [120140023] = "Stile Goat",
        [120145014] = "Fog Ferryman",
        [120150002] = "Harvest Moon Fox",
        [120155019] = "Driver of the Last Cart",
    };

    /// <summary>Returns the name of a companion; empty for a code that the table does not have.</summary>
    public static string GetBlitzformMateName(int code) => BlitzformNames.TryGetValue(code, out var name) ? Loc.Text(name) : "";

    /// <summary>One card for each installed companion, in the default card order.</summary>
    public static List<Card> Cards()
    {
        var cards = ABLoader.StarfoldMates().Select(code => CardsManager.GetCard(code) ?? new Card { Id = code, Name = GetBlitzformMateName(code) }).ToList();
        cards.Sort(CardsManager.ComparisonOfCard());
        return cards;
    }
}
