using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Content;

/// <summary>What a character's house brings to the table beside its case and sleeve.</summary>
internal readonly record struct HouseLook(int Field, int Grave, int Stand, int Mate)
{
    private const int CaseCodes = 1080000, SleeveCodes = 1070000;

    /// <summary>The looks by the number of the house, from 1.</summary>
    private static readonly HouseLook[] Looks =
    [
        new(1090001, 1100001, 1110001, 1000001),
        new(1090002, 1100002, 1110002, 1000002),
        new(1090003, 1100003, 1110003, 1000003),
        new(1090004, 1100001, 1110004, 1000004),
        new(1090005, 1100005, 1110005, 1000005),
        new(1090006, 1100006, 1110006, 1000006),
        new(1090007, 1100007, 1110007, 1000007),
        new(1090008, 1100008, 1110008, 1000007),
        new(1090009, 1100009, 1110009, 1003001),
        new(1090005, 1100001, 1110005, 1003005),
        new(1090009, 1100004, 1110008, 1003004),
        new(1090008, 1100001, 1110001, 1003003),
        new(1090004, 1100003, 1110004, 1003002),
        new(1090003, 1100004, 1110003, 1003004),
        new(1090007, 1100002, 1110007, 1000020),
        new(1092001, 1100016, 1110016, 1003003),
    ];

    /// <summary>Gives the deck the look of a house. A wrong number has been reported already.</summary>
    public static void Dress(Deck deck, int house)
    {
        (deck.Case, deck.Protector) = (CaseCodes + house, SleeveCodes + house);
        (deck.Field, deck.Grave, deck.Stand, deck.Mate) = Looks.ElementAtOrDefault(house - 1);
    }
}
