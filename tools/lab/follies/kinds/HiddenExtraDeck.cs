using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class HiddenExtraDeck : Folly
{
    private const int Patience = 5;

    private readonly HashSet<int>[] offers = [[], []];
    private readonly bool[] hasSummoned = new bool[2];

    public override string Sentence => "In a whole duel, a player could summon from the extra deck in five turns or more, and never did.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        foreach (var card in offered.SpecialSummons)
            if (card.Place.Location == CardLocation.Extra) offers[offered.Player].Add(Duel.Turn);
    }

    public override void OnSummon(int player, NamedCard monster, bool isSpecial) => hasSummoned[player] |= monster.IsExtraCard();

    public override void OnDuelOver()
    {
        for (var player = 0; player < 2; player++)
            if (offers[player].Count >= Patience && !hasSummoned[player]) Note(player, $"could in {offers[player].Count} turns");
    }
}
