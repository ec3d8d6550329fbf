using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Duel;

namespace Kestrel.Duel;

/// <summary>Whether a side is ahead, by life points and monsters.</summary>
public static class DuelMood
{
    public const int Ahead = 0, Even = 1, Behind = 2;

    private const float MoodThreshold = 0.2f;
    private const float BoardWeight = 0.4f;
    private const int BoardCap = 3;

    [Contract] public static int Of(int side) => Of(Program.instance.kelcore.Session.State, side);

    public static int Of(DuelState state, int side)
    {
        if (side is not (0 or 1)) return Even;
        var life = (state.Sides[side].Life - state.Sides[1 - side].Life) / (float)Math.Max(1, state.Setup.lpLimit);
        var board = Math.Clamp(Monsters(side) - Monsters(1 - side), -BoardCap, BoardCap);
        var score = life + board / (float)BoardCap * BoardWeight;
        return score >= MoodThreshold ? Ahead : score <= -MoodThreshold ? Behind : Even;

        int Monsters(int of) => state.Cards.GetLocationCardCount(CardLocation.MonsterZone, of);
    }
}
