namespace Auton.Game;

public sealed partial class Duel
{
    /// <summary>Resets the model for the next duel of a match.</summary>
    public void Restart()
    {
        Turn = 0;
        LastSummonPlayer = -1;
        LastSummonedCards.Clear();
        CloseChain();
    }

    /// <summary>Clears what lasts for one phase only.</summary>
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

    /// <summary>Moves the monsters that were being summoned to the summoned ones.</summary>
    public void CompleteSummon()
    {
        LastSummonedCards.AddRange(SummoningCards);
        SummoningCards.Clear();
    }
}
