namespace Auton.Game.AI.Decks;

/// <summary>Codes of opponents' cards that several decks watch for.</summary>
internal static class KnownCards
{
    /// <summary>Cards that negate effects but are rarely worth a response.</summary>
    public static readonly int[] SimpleNegations =
    [
        1621413, 2948263, 4810828, 5818294, 6150044, 8165596, 9753964, 10045474, 10443957, 12408276, 14558127, 17266660, 18621798, 21123811,
        23440231, 26268488, 27354732, 32617464, 38814750, 40605147, 44665365, 45041488, 49680980, 50954680, 51447164, 53262004, 53347303,
        55063751, 61257789, 63941210, 74762582, 75286651, 79606837, 82044279, 82044280, 82419869, 88307361, 90809975, 94689635, 97268402, 98338152,
    ];

    /// <summary>Cards that target a monster to negate it.</summary>
    public static readonly int[] TargetingNegations =
    [
        5795980, 9753964, 10045474, 23204029, 30286474, 30430448, 35103106, 38511382, 45002991, 52038441, 53742162, 66192538, 67037924, 73445448,
        74003290, 78474168, 97268402,
    ];

    /// <summary>The cards of the Aerolance set.</summary>
    public static readonly int[] Aerolances =
    [
        8491308, 21623008, 24010609, 25733157, 25955749, 26077387, 50005218, 51227866, 52340444, 63166095, 63288573, 90673288, 97616504, 98338152,
        99550630,
    ];
}
