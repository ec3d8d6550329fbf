/*
 * Chooses the one to three tracks of a duel from the number in its mat's name. GetBgmsByFieldId
 * tries a rare special set, then the numbered sets, the two fields with several sets, the fields
 * with one of their own, and at last a common set. Much of this is random, so two calls for one
 * field can differ; PrepareBgm therefore keeps its result for PlayBgmNormal.
 */
using System.Globalization;
using Corvane3.Loop;

namespace Corvane3;

public sealed partial class AudioManager
{
    private const float RateBgmChance = 0.05f;
    /// <summary>
    /// These are fields, not sets: field 8 draws from fieldColBGMs, while set 8 belongs to field
    /// 502. Listed in fieldBGMs, they would never reach their own tables.
    /// </summary>
    private const int Colosseum = 8, Cyberse = 18;

    internal static readonly IReadOnlyList<int> bgms = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16];
    /// <summary>
    /// The sets for a field that no table lists.
    /// </summary>
    internal static readonly IReadOnlyList<int> commonBgms = [1, 3, 7];
    internal static readonly IReadOnlyList<string> rateBgms = ["BGM_DUEL_RATE01_NORMAL", "BGM_DUEL_RATE01_KEYCARD", "BGM_DUEL_RATE01_CLIMAX"];

    /// <summary>The numbered sets of music, each with its fields.</summary>
    internal static readonly IReadOnlyList<(int Set, int[] Fields)> fieldBGMs =
    [
        (1, [2, 12, 29, 31]),
        (2, [4, 3, 21]),
        (3, [1, 11]),
        (4, [5, 6]),
        (5, [7]),
        (6, [15, 24]),
        (7, [9]),
        (8, [502]),
        (9, [16, 17]),
        (10, []),
        (11, [26, 50]),
        (12, [19, 25, 36]),
        (13, [14]),
        (14, [22]),
        (15, [10, 35]),
        (16, [20, 27, 28]),
    ];

    /// <summary>
    /// One row is drawn as a whole. Its length steers the duel: a single track plays throughout,
    /// and of two the second starts at the key card and stays for the climax.
    /// </summary>
    internal static readonly IReadOnlyList<string[]> fieldColBGMs =
    [
        ["BGM_DUEL_EX_02_NORMAL", "BGM_DUEL_EX_02_KEYCARD", "BGM_DUEL_EX_02_CLIMAX"],
        ["BGM_DUEL_DC01_NORMAL", "BGM_DUEL_DC01_KEYCARD", "BGM_DUEL_DC01_CLIMAX"],
        ["BGM_DUEL_DC02_NORMAL", "BGM_DUEL_DC02_KEYCARD", "BGM_DUEL_DC02_CLIMAX"],
        ["BGM_DUEL_EX_04_NORMAL", "BGM_DUEL_EX_04_KEYCARD", "BGM_DUEL_EX_04_CLIMAX"],
        ["BGM_DUEL_EX_05_NORMAL", "BGM_DUEL_EX_05_KEYCARD", "BGM_DUEL_EX_05_CLIMAX"],
        ["BGM_DUEL_EX_06_ALL"],
        ["BGM_DUEL_EX_07_PHASE_A", "BGM_DUEL_EX_07_PHASE_B"],
        ["BGM_DUEL_EX_10_NORMAL", "BGM_DUEL_EX_10_KEYCARD", "BGM_DUEL_EX_10_CLIMAX"],
    ];

    internal static readonly IReadOnlyList<string[]> fieldCybBGMs =
    [
        ["BGM_DUEL_NORMAL_12", "BGM_DUEL_KEYCARD_12", "BGM_DUEL_CLIMAX_12"],
        ["BGM_DUEL_EX_01"],
    ];

    internal static readonly IReadOnlyList<(string[] Tracks, int Field)> specialFieldBGMs =
    [
        (["BGM_DUEL_EX_03_NORMAL", "BGM_DUEL_EX_03_KEYCARD", "BGM_DUEL_EX_03_CLIMAX"], 13),
        (["BGM_DUEL_EX_08_ALL"], 45),
        (["BGM_DUEL_EX_09_PHASE_A", "BGM_DUEL_EX_09_PHASE_B"], 504),
        (["BGM_DUEL_F01_ALL"], 38),
        (["BGM_DUEL_F02_PHASE_A", "BGM_DUEL_F02_PHASE_B"], 34),
        (["BGM_DUEL_F03_PHASE_A", "BGM_DUEL_F03_PHASE_B", "BGM_DUEL_F03_PHASE_C"], 40),
        (["BGM_DUEL_F04_PHASE_A", "BGM_DUEL_F04_PHASE_B"], 42),
        (["BGM_DUEL_F05_PHASE_A", "BGM_DUEL_F05_PHASE_B"], 41),
        (["BGM_DUEL_F06_PHASE_A", "BGM_DUEL_F06_PHASE_B"], 47),
        (["BGM_DUEL_F07_PHASE_A", "BGM_DUEL_F07_PHASE_B"], 46),
        (["BGM_DUEL_F08_PHASE_A", "BGM_DUEL_F08_PHASE_B"], 39),
        (["BGM_DUEL_F09_PHASE_A", "BGM_DUEL_F09_PHASE_B"], 48),
        (["BGM_DUEL_F10_PHASE_A", "BGM_DUEL_F10_PHASE_B", "BGM_DUEL_F10_PHASE_C"], 49),
        (["BGM_DUEL_F11_PHASE_A", "BGM_DUEL_F11_PHASE_B"], 51),
    ];

    /// <summary>The number in a mat's name: 13 for "Mat_013".</summary>
    public static int GetFieldIdByFieldName(string fieldName) => int.Parse(fieldName.AsSpan(4, 3), NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>One to three tracks, the normal one first.</summary>
    public static IReadOnlyList<string> GetBgmsByFieldId(int fieldId)
    {
        // Comes before every lookup, so about one call in twenty ignores the field.
        if (Frame.Random.NextDouble() < RateBgmChance) return rateBgms;
        foreach (var (set, fields) in fieldBGMs)
            if (fields.Contains(fieldId)) return Numbered(set);
        if (fieldId == Colosseum) return Pick(fieldColBGMs);
        if (fieldId == Cyberse) return Pick(fieldCybBGMs);
        // When nothing matches, FirstOrDefault returns a tuple whose Tracks is null, which leads
        // to the common sets: field 13 gets its EX_03 tracks, field 99 gets set 1, 3 or 7.
        return specialFieldBGMs.FirstOrDefault(special => special.Field == fieldId).Tracks ?? Numbered(Pick(commonBgms));
    }

    /// <summary>
    /// The order matters, since the duel picks tracks by index. D2 pads to two digits: set 3 begins
    /// with "BGM_DUEL_NORMAL_03".
    /// </summary>
    private static string[] Numbered(int set) => [$"BGM_DUEL_NORMAL_{set:D2}", $"BGM_DUEL_KEYCARD_{set:D2}", $"BGM_DUEL_CLIMAX_{set:D2}"];

    /// <summary>
    /// Needs at least one choice; an empty list throws.
    /// </summary>
    private static T Pick<T>(IReadOnlyList<T> choices) => choices[Frame.Random.Next(choices.Count)];
}
