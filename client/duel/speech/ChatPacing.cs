using Kestrel.Characters;

namespace Kestrel.Duel;

/// <summary>Keeps one side from talking too much. Times are real seconds.</summary>
public sealed class ChatPacing
{
    private const double MinGapSeconds = 3.5;
    private const int MaxLinesPerTurn = 3, QuietTurnsBeforeNudge = 3;
    private const float RepeatPenalty = 0.4f;

    private readonly Dictionary<string, int> lastSaidOn = [];
    private readonly Dictionary<int, int> lastCardTurn = [];
    private double lastSpoke = double.NegativeInfinity;
    private int turn, lastSpokeTurn, linesThisTurn;

    public void BeginTurn() => (turn, linesThisTurn) = (turn + 1, 0);

    public bool Allows(ChatEvent what, int cardCode, double now)
    {
        if (what.IsBookend) return true;
        if (now - lastSpoke < MinGapSeconds) return false;
        var isCardRecent = lastCardTurn.TryGetValue(cardCode, out var cardTurn) && turn - cardTurn < what.CardRepeatTurns;
        var isCoolingDown = lastSaidOn.TryGetValue(what.Key, out var saidTurn) && turn - saidTurn < what.CooldownTurns;
        return what.Always || !(isCardRecent || isCoolingDown || linesThisTurn >= MaxLinesPerTurn);
    }

    /// <summary>1 or more is certain.</summary>
    public float ChanceOf(ChatEvent what, VoiceChoice choice) => what.IsBookend || what.Always
        ? 1
        : (choice.tier == LineTier.Generic ? what.Generic : what.Specific)
            * (choice.repeat ? RepeatPenalty : 1)
            * (turn - lastSpokeTurn >= QuietTurnsBeforeNudge ? 2 : 1);

    public void Record(ChatEvent what, int cardCode, double now)
    {
        (lastSpoke, lastSpokeTurn, lastSaidOn[what.Key]) = (now, turn, turn);
        if (cardCode > 0) lastCardTurn[cardCode] = turn;
        if (!what.IsBookend) linesThisTurn++;
    }
}
