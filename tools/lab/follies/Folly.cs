using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>
/// A plain folly of an opponent. Each kind is a condition on what the rules offered, what the player chose and what came of it: it holds no opinion on
/// how a deck should be played. One object follows one duel.
/// </summary>
internal abstract class Folly
{
    /// <summary>When it counts.</summary>
    public abstract string Sentence { get; }

    public FollyWatch Watch { protected get; set; } = null!;

    protected ManagedDuel Duel => Watch.Duel;

    public string Name => GetType().Name;

    /// <summary>A command of a main phase is given.</summary>
    public virtual void OnCommand(in SelectIdleCmd offered, CommandAnswer answer) { }

    /// <summary>A player attacks no more this turn, though these monsters could.</summary>
    public virtual void OnAttacksOver(int player, IReadOnlyList<Card> able) { }

    public virtual void OnTurnOver(int player) { }

    public virtual void OnChoice(CardChoice choice) { }

    /// <summary>A player activates none of these cards in answer to something.</summary>
    public virtual void OnDeclined(int player, IReadOnlyList<Card> cards) { }

    public virtual void OnAttack(Fight fight) { }

    /// <summary>A battle has been fought out.</summary>
    public virtual void OnFought(Fight fight) { }

    public virtual void OnChained(ChainedEffect effect) { }

    public virtual void OnResolved(ChainedEffect effect) { }

    public virtual void OnMove(in Move move) { }

    /// <summary>A player summons a monster face-up; a tribute summon is no special one.</summary>
    public virtual void OnSummon(int player, NamedCard monster, bool isSpecial) { }

    public virtual void OnDuelOver() { }

    protected void Note(int player, string what) => Watch.Found.Add(new FoundFolly(Name, player, Duel.Turn, what));

    protected static string NameOf(int code) => NamedCard.Get(code)?.Name ?? $"{code}";

    protected static string NameOf(Card card) => NameOf(card.Code);

    protected static string TextOf(Card card) => NamedCard.Get(card.Code)?.Description ?? "";

    /// <summary>The effects of the source, which the user plays, do not destroy the card.</summary>
    protected bool IsProtected(Card card, Card source, int user) =>
        Duel.Values.IsUnaffected(card, source, user) || Duel.Values.IsSafe(Change.CannotBeDestroyedByEffect, card, source, user);

    /// <summary>What a monster is good for, in attack or defense. Zero if its values depend on the duel.</summary>
    protected static int WorthOf(NamedCard monster) => Math.Max(0, Math.Max(monster.Attack, monster.Defense));
}
