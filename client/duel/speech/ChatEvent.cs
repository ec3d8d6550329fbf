using Kestrel.Characters;
using static Kestrel.Characters.VoiceController.Category;
using CardEffectSub = Kestrel.Characters.VoiceController.CardEffectSub;

namespace Kestrel.Duel;

/// <summary>An event that characters comment on: where its lines are found, and how readily they are spoken.</summary>
/// <param name="Key">Its name in a character's own table of lines, and between peers.</param>
/// <param name="Generic">The chance of a line that fits anybody.</param>
/// <param name="Specific">The chance of a line about the card or the opponent.</param>
/// <param name="CooldownTurns">Turns until the same side comments on this event again.</param>
/// <param name="CardRepeatTurns">Turns until the same side comments on the same card again.</param>
public sealed record ChatEvent(
    string Key, CorpusEvent[] Events, float Generic = 1, float Specific = 1, int MaxChars = 0, int CooldownTurns = 0, int CardRepeatTurns = 0)
{
    public static readonly ChatEvent Greeting = new("duelstart", [BeforeDuel, DuelStart]) { IsBookend = true };
    public static readonly ChatEvent NewTurn = new("newturn", [TurnStart], 0.4f, 0.6f, MaxChars: 60, CooldownTurns: 2);
    public static readonly ChatEvent MonsterAttack = new("attack", [MainMonsterAttack, Attack], 0.75f, MaxChars: 90, CardRepeatTurns: 2);
    public static readonly ChatEvent PlayerAttack = new("directattack", [DirectAttack], 0.9f, MaxChars: 90, CardRepeatTurns: 2);
    public static readonly ChatEvent Hurt = new("ondirectattack", [Damage, AfterDamage], 0.55f, 0.8f, MaxChars: 60, CooldownTurns: 1, CardRepeatTurns: 2);
    public static readonly ChatEvent BadlyHurt = new("bigdamage", [BigDamage, AfterBigDamage], 0.9f, MaxChars: 70);
    public static readonly ChatEvent Boast = new("taunt", [Taunt], 0.4f, 0.55f, MaxChars: 70, CooldownTurns: 1);
    public static readonly ChatEvent Activate = new("activate", [MainMagicTrap, MainMonsterEffect], 0.6f, 0.95f, MaxChars: 90, CardRepeatTurns: 4);
    public static readonly ChatEvent Answer = new("chaining", [MainMagicTrap, MainMonsterEffect, Surprise], MaxChars: 90) { Always = true };
    public static readonly ChatEvent Victory = new("win", [Win]) { IsBookend = true };
    public static readonly ChatEvent Defeat = new("lose", [Lose]) { IsBookend = true };

    /// <summary>Opens or closes the duel, and passes every pacing rule.</summary>
    public bool IsBookend { get; private init; }

    /// <summary>Passes every pacing rule but the gap between two lines.</summary>
    public bool Always { get; private init; }

    /// <summary>The same event, also with the lines for this kind of card, and those for any monster or any other card: a monster may be a person.</summary>
    public ChatEvent ForCard(CardEffectSub kind)
    {
        var any = kind is CardEffectSub.MonsterEffect or CardEffectSub.PendulumEffect ? CardEffectSub.MonsterEffect : CardEffectSub.General;
        return this with { Events = [.. Events.Append(new(CardEffect, (int)kind)).Append(new(CardEffect, (int)any)).Distinct()] };
    }
}
