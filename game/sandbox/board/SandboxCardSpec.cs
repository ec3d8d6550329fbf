using System.Text.Json.Serialization;

namespace Kestrel.Sandbox;

/// <summary>One card of a board.</summary>
public sealed class SandboxCardSpec
{
    public int code;
    public string zone = nameof(SandboxZone.Hand);

    /// <summary>The slot; for material that of its monster; in the deck 0 is the top, 1 the bottom and 2 shuffled in.</summary>
    public int sequence;

    public bool faceDown;
    public bool defense;

    /// <summary>For a Pendulum Monster in the Extra Deck, where everything else is face-down.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public bool faceUp;

    public static SandboxCardSpec Of(int code, SandboxZone zone, int sequence = 0, bool faceDown = false, bool defense = false) =>
        new() { code = code, zone = zone.ToString(), sequence = sequence, faceDown = faceDown, defense = defense };

    /// <summary>Takes a name in any case, or the number of a zone. Null if there is no such zone.</summary>
    public static SandboxZone? ParseZone(string? text) =>
        Enum.TryParse<SandboxZone>(text, ignoreCase: true, out var zone) && Enum.IsDefined(zone) && !text.Contains(',') ? zone : null;

    public SandboxZone Zone() => ParseZone(zone) ?? SandboxZone.Hand;
}
