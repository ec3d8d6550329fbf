namespace Auton.Game;

public sealed partial class Duel
{
    /// <summary>Forgets the duel before, in the middle of a match.</summary>
    public void Restart()
    {
        Turn = 0;
        LastSummonPlayer = -1;
        LastSummonedCards.Clear();
        CloseChain();
    }

    /// <summary>What lasts for one phase only ends here.</summary>
    public void ClearPhase()
    {
        LastSummonPlayer = -1;
        SummoningCards.Clear();
        LastSummonedCards.Clear();
        foreach (var field in Fields)
        {
            field.BattlingMonster = null;
            field.UnderAttack = false;
        }
        foreach (var card in Fields[0].MonsterZone)
            if (card != null) card.Attacked = false;
    }

    public void AddChainLink(ClientCard card, int player, int description)
    {
        ChainTargetOnly.Clear();
        LastSummonPlayer = -1;
        CurrentChain.Add(card);
        CurrentChainInfo.Add(new ChainInfo(card, player, description));
        LastChainPlayer = player;
    }

    public void CloseChain()
    {
        LastChainPlayer = -1;
        LastChainLocation = 0;
        CurrentChain.Clear();
        CurrentChainInfo.Clear();
        ChainTargets.Clear();
        LastChainTargets.Clear();
        ChainTargetOnly.Clear();
        SolvingChainIndex = 0;
        NegatedChainIndexList.Clear();
        SummoningCards.Clear();
    }

    /// <summary>The announced summon has come to an end.</summary>
    public void CompleteSummon()
    {
        LastSummonedCards.AddRange(SummoningCards);
        SummoningCards.Clear();
    }
}
