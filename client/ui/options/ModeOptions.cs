namespace Corvane3;

/// <summary>The options that playing, watching and replays have each for themselves.</summary>
public static class ModeOptions
{
    /// <summary>The speed of fast-forward.</summary>
    public static readonly ModeOption<float> Acc = new("Acc", 2);
    public static readonly ModeOption<bool> AutoAcc = new("AutoAcc", false);

    public static readonly ModeOption<bool> AutoInfo = new("AutoInfo", true);
    public static readonly ModeOption<bool> FaceDown = new("FaceDown", true);
    public static readonly ModeOption<bool> Closeup = new("Closeup", false);

    public static readonly ModeOption<bool> Summon = new("Summon", true);
    public static readonly ModeOption<bool> Pendulum = new("Pendulum", true);
    public static readonly ModeOption<bool> Cutin = new("Cutin", true);
    public static readonly ModeOption<bool> Effect = new("Effect", true);
    public static readonly ModeOption<bool> Chain = new("Chain", true);
    public static readonly ModeOption<bool> Dice = new("Dice", true);
    public static readonly ModeOption<bool> Coin = new("Coin", true);

    public static readonly ModeOption<bool> PlayerMessage = new("PlayerMessage", false);
    public static readonly ModeOption<bool> SystemMessage = new("SystemMessage", false);
    public static readonly ModeOption<bool> Voice = new("Voice", false);
}
