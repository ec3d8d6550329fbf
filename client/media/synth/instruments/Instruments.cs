/*
 * Holds one ready instrument for each name that a text can use. Tunes find theirs here through
 * Find, and a name that is not in the table makes their reader fail with the list from Names. The
 * instruments are shared by all who ask, so one that keeps something between notes must guard it
 * against other threads, as Bowed does with its waves.
 */
namespace Corvane3.Media.Synth;

/// <summary>The orchestra of the moor. Music and effects are played on the same instruments, so they belong together.</summary>
internal static class Instruments
{
    /// <summary>
    /// Filled once and only read afterwards. A name written twice would not fail: the later entry
    /// would replace the earlier. Modes with nearly the same ratio, such as 1 and 1.0022 in the
    /// bell, lie about 1 Hz apart at 440 Hz, near enough to beat. The bowed ones differ only in
    /// numbers: "strings" need 0.45 seconds to be there and "bows" 0.035. Changing a number changes
    /// each tune and effect that uses the name.
    /// </summary>
    private static readonly Dictionary<string, IInstrument> All = new()
    {
        ["bell"] = new Struck(0.004f, 0.02f, 3.6f,
        [
            new(0.5f, 0.5f, 1), new(0.5015f, 0.2f, 0.9f), new(1, 1, 0.7f), new(1.0022f, 0.4f, 0.6f), new(1.19f, 0.34f, 0.5f), new(1.5f, 0.22f, 0.36f),
            new(2, 0.42f, 0.34f), new(2.52f, 0.16f, 0.2f), new(3.01f, 0.14f, 0.16f), new(4.1f, 0.07f, 0.09f),
        ]),
        ["chime"] = new Struck(0.003f, 0.01f, 1.7f,
            [new(1, 1, 1), new(1.003f, 0.35f, 0.9f), new(2.005f, 0.2f, 0.5f), new(2.76f, 0.2f, 0.32f), new(5.4f, 0.07f, 0.12f)]),
        ["dulcimer"] = new Struck(0.001f, 0.12f, 1.5f,
        [
            new(1, 1, 1), new(1.0012f, 0.5f, 0.9f), new(2.002f, 0.62f, 0.7f), new(3.008f, 0.46f, 0.52f),
            new(4.02f, 0.3f, 0.4f), new(5.04f, 0.2f, 0.3f), new(6.07f, 0.13f, 0.24f),
        ]),
        ["gong"] = new Struck(0.05f, 0.02f, 3.2f,
        [
            new(1, 1, 1), new(1.008f, 0.6f, 0.95f), new(1.47f, 0.7f, 0.8f), new(2.09f, 0.6f, 0.7f), new(2.56f, 0.5f, 0.6f),
            new(3.12f, 0.45f, 0.55f), new(4.28f, 0.4f, 0.45f), new(5.83f, 0.34f, 0.36f),
            new(7.64f, 0.28f, 0.3f), new(10.2f, 0.2f, 0.24f), new(13.7f, 0.14f, 0.18f),
        ]),
        ["brass"] = new Struck(0.0015f, 0.05f, 0.5f,
            [new(1, 1, 1), new(1.47f, 0.7f, 0.8f), new(2.09f, 0.5f, 0.65f), new(2.56f, 0.4f, 0.5f), new(3.39f, 0.25f, 0.4f), new(4.08f, 0.15f, 0.25f)]),
        ["wood"] = new Struck(0.002f, 0.25f, 0.24f, [new(1, 1, 1), new(2.6f, 0.18f, 0.4f), new(3.95f, 0.24f, 0.3f), new(9.2f, 0.05f, 0.12f)]),
        ["stone"] = new Struck(0.002f, 0.9f, 0.13f,
            [new(1, 1, 1), new(1.58f, 0.7f, 0.8f), new(2.24f, 0.5f, 0.7f), new(2.92f, 0.35f, 0.6f), new(4.36f, 0.2f, 0.4f)]),
        ["drum"] = new Drum(),
        ["seeds"] = new Seeds(),
        ["pluck"] = new Pluck(),
        ["pipe"] = new Pipe(),
        ["strings"] = new Bowed(0.45f, 0.9f, 1.05f, 4, 0.0035f),
        ["bows"] = new Bowed(0.035f, 0.12f, 0.95f, 3, 0.003f),
        ["horn"] = new Bowed(0.09f, 0.25f, 0.95f, 2, 0.0015f),
        ["hum"] = new Bowed(0.35f, 0.7f, 2.4f, 3, 0.002f),
        ["throat"] = new Bowed(0.03f, 0.13f, 1.5f, 2, 0.003f),
        ["bass"] = new Bowed(0.03f, 0.18f, 1.7f, 2, 0.001f),
        ["paper"] = new Rustle(0.9f, 0.75f),
        ["wind"] = new Rustle(0.35f, 0.25f),
        ["breath"] = new Rustle(1.6f, 0.1f),
        ["rumble"] = new Rumble(),
        ["crackle"] = new Grains(0.002f, 1.5f, 90),
        ["drops"] = new Grains(0.035f, 0.12f, 26),
    };

    public static string Names => string.Join(", ", All.Keys);

    /// <summary>
    /// Upper and lower case count: "Bell" gives null.
    /// </summary>
    public static IInstrument? Find(string name) => All.GetValueOrDefault(name);
}
