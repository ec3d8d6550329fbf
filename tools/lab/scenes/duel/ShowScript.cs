using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>The messages that lead to one scene of the duel: first those that lay out the table, then those of the scene.</summary>
public sealed class ShowScript
{
    private const int Life = 1000, Tuner = 200120, Bystander = 201060;

    private static readonly int[] Fillers = [Tuner, 200240, Bystander, 201020, 201040, 201080, 201300, 211280];

    private static readonly Dictionary<string, (int Code, MoveReason Reason)> Summons = new()
    {
        ["fusion"] = (200160, MoveReason.Fusion), ["synchro"] = (215160, MoveReason.Synchro), ["xyz"] = (216200, MoveReason.Xyz),
        ["link"] = (215200, MoveReason.Link), ["ritual"] = (200180, MoveReason.Ritual),
    };

    private readonly int side;

    /// <param name="act">"KIND:NUMBER" or "KIND:NUMBER:far": a kind of summon with so many materials, "chain" with so many links,
    /// "effect", "attack", "field" (a Field Spell is laid) or "fuse" (by a spell) with a card code, "damage" with an amount, "win" with a reason.</param>
    public ShowScript(string act)
    {
        var words = act.Split(':');
        if (words.Length < 2 || !int.TryParse(words[1], out var number)) throw new ArgumentException($"\"{act}\" is not KIND:NUMBER");
        side = words is [_, _, "far"] ? 1 : 0;
        Setup.AddRange([Package.Of(new Start(0, false, 5, Life, Life, 40, 15, 40, 15)), Package.Of(new NewTurn(side))]);
        switch (words[0])
        {
            case "chain": Chain(number); break;
            case "effect": Effect(number); break;
            case "attack": FinalAttack(number); break;
            case "field": Add(new Move(number, new(side, CardLocation.Deck, 0), FaceUp(side, CardLocation.SpellZone, 5), 0)); break;
            case "fuse": FuseBy(number); break;
            case "damage": Add(new Damage(side, number)); break;
            case "win": Add(new Win(side, number)); break;
            case var kind when Summons.TryGetValue(kind, out var summon): Summon(summon.Code, summon.Reason, number); break;
            default: throw new ArgumentException($"there is no act \"{words[0]}\"");
        }
    }

    public List<Package> Setup { get; } = [];

    public List<Package> Scene { get; } = [];

    private static CardPlace FaceUp(int player, CardLocation location, int index) => new(player, location, index, CardPosition.FaceUpAttack);

    private void Add<T>(in T message) where T : IMessage<T>, allows ref struct => Scene.Add(Package.Of(message));

    private CardPlace Put(int code, CardPlace place, MoveReason reason = 0)
    {
        Setup.Add(Package.Of(new Move(code, new(place.Controller, CardLocation.Deck, 0), place, (int)reason)));
        return place;
    }

    private void Summon(int code, MoveReason reason, int materials)
    {
        for (var i = 0; i < materials; i++) Put(Fillers[i % Fillers.Length], FaceUp(side, CardLocation.Grave, i), MoveReason.Material | reason);
        var zone = FaceUp(side, CardLocation.MonsterZone, 1);
        Add(new Move(code, new(side, CardLocation.Extra, 0), zone, (int)MoveReason.SpSummon));
        Add(new SpSummoning(code, zone));
    }

    private void FuseBy(int spell)
    {
        Activate(spell, Put(spell, FaceUp(side, CardLocation.SpellZone, 3)), 1, Setup);
        Setup.Add(Package.Of(new ChainSolving(1)));
        Summon(Summons["fusion"].Code, MoveReason.Fusion, materials: 2);
        Add(new ChainSolved(1));
        Scene.Add(new Package(GameMessage.ChainEnd));
    }

    private static void Activate(int code, CardPlace place, int link, List<Package> into) =>
        into.AddRange([Package.Of(new Chaining(code, place, default, 0, link)), Package.Of(new Chained(link))]);

    private void Chain(int links)
    {
        for (var link = 1; link <= links; link++)
        {
            var code = Fillers[link % Fillers.Length];
            Activate(code, Put(code, FaceUp((side + link + 1) % 2, CardLocation.MonsterZone, (link - 1) / 2 % 5)), link, link < links ? Setup : Scene);
        }
        for (var link = links; link >= 1; link--)
        {
            Add(new ChainSolving(link));
            Add(new ChainSolved(link));
        }
        Scene.Add(new Package(GameMessage.ChainEnd));
    }

    /// <summary>Lets the card, set a turn ago, answer, target a monster of the other side, negate it, and then add a card to the hand.</summary>
    private void Effect(int code)
    {
        var set = Put(code, new(side, CardLocation.SpellZone, 3, CardPosition.FaceDownAttack));
        var place = FaceUp(side, CardLocation.SpellZone, 3);
        Setup.AddRange([Package.Of(new NewTurn(side)), Package.Of(new Move(code, set, place, 0))]);
        var victim = Put(Bystander, FaceUp(1 - side, CardLocation.MonsterZone, 1));
        Activate(Bystander, victim, 1, Setup);
        Activate(code, place, 2, Setup);
        Setup.Add(Package.Of(new BecomeTarget([victim])));
        Add(new ChainSolving(2));
        Add(new ChainDisabled(1));
        Add(new Move(Tuner, new(side, CardLocation.Deck, 0), new(side, CardLocation.Hand, 0), (int)MoveReason.Effect));
        Add(new ChainSolved(2));
        Scene.Add(new Package(GameMessage.ChainEnd));
    }

    private void FinalAttack(int code)
    {
        var attacker = Put(code, FaceUp(side, CardLocation.MonsterZone, 1));
        Add(new Attack(attacker, default));
        Add(new Battle(new(attacker, Life, 0, 0), default));
        Add(new Damage(1 - side, Life));
    }
}
