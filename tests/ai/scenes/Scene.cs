using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>
/// A moment of a duel in front of an executor, and its answer in words:
/// <c>Scene.For("Test").Lp(7999, 8000).Hand(98380593).Idle(activate: 98380593)</c> is "Activate 98380593".
/// Cards are plain level 4 monsters unless <see cref="Card"/> says otherwise.
/// </summary>
internal sealed class Scene
{
    private const int AttackAgain = 30;

    private readonly string deck;
    private readonly Dictionary<int, NamedCard> cards = [];
    private readonly List<SceneCard> field = [];
    private (int Own, int Enemy) lifePoints = (8000, 8000);
    private (int Turn, int Player, DuelPhase Phase) moment = (3, 0, DuelPhase.Main1);
    private readonly List<(int Code, int Bearer)> equipped = [];
    private int? turnedDown;
    private int? summoned;
    private int? chained;
    private bool isSolving;
    private bool isTeam;
    private int seed = 1;
    private (int Attacker, int Target)? fight;
    private (int Code, int Count) materials;
    private int effect;

    private Scene(string deck) => this.deck = deck;

    public static Scene For(string deck) => new(deck);

    public Scene Lp(int own, int enemy)
    {
        lifePoints = (own, enemy);
        return this;
    }

    public Scene Turn(int turn, int player = 0, DuelPhase phase = DuelPhase.Main1)
    {
        moment = (turn, player, phase);
        return this;
    }

    /// <summary>The AI shares its field with a partner.</summary>
    public Scene Team()
    {
        isTeam = true;
        return this;
    }

    /// <summary>The AI's dice fall in another way with each seed.</summary>
    public Scene Seed(int number)
    {
        seed = number;
        return this;
    }

    /// <summary>Says what a card is.</summary>
    public Scene Card(int code, CardType type = CardType.Monster | CardType.Effect, int level = 4, int attack = 1500, int defense = 1000, long sets = 0,
        string text = "", long category = 0, int scale = 0, CardAttribute attribute = CardAttribute.Earth, CardRace race = CardRace.Warrior)
    {
        cards[code] = SceneCards.Make(code, type, level, attack, defense, attribute, race, sets, text: text, scale: scale, category: category);
        return this;
    }

    public Scene Hand(params int[] codes) => Put(0, CardLocation.Hand, CardPosition.FaceDownDefence, codes);

    public Scene Deck(params int[] codes) => Put(0, CardLocation.Deck, CardPosition.FaceDownDefence, codes);

    public Scene Monsters(params int[] codes) => Put(0, CardLocation.MonsterZone, CardPosition.FaceUpAttack, codes);

    public Scene Defenders(params int[] codes) => Put(0, CardLocation.MonsterZone, CardPosition.FaceUpDefence, codes);

    public Scene SetMonsters(params int[] codes) => Put(0, CardLocation.MonsterZone, CardPosition.FaceDownDefence, codes);

    public Scene Spells(params int[] codes) => Put(0, CardLocation.SpellZone, CardPosition.FaceDownAttack, codes);

    public Scene OpenSpells(params int[] codes) => Put(0, CardLocation.SpellZone, CardPosition.FaceUpAttack, codes);

    public Scene Grave(params int[] codes) => Put(0, CardLocation.Grave, CardPosition.FaceUpAttack, codes);

    public Scene Extra(params int[] codes) => Put(0, CardLocation.Extra, CardPosition.FaceDownDefence, codes);

    public Scene EnemyMonsters(params int[] codes) => Put(1, CardLocation.MonsterZone, CardPosition.FaceUpAttack, codes);

    public Scene EnemyDefenders(params int[] codes) => Put(1, CardLocation.MonsterZone, CardPosition.FaceUpDefence, codes);

    public Scene EnemySetMonsters(params int[] codes) => Put(1, CardLocation.MonsterZone, CardPosition.FaceDownDefence, codes);

    public Scene EnemySpells(params int[] codes) => Put(1, CardLocation.SpellZone, CardPosition.FaceUpAttack, codes);

    public Scene EnemySetSpells(params int[] codes) => Put(1, CardLocation.SpellZone, CardPosition.FaceDownAttack, codes);

    public Scene EnemyGrave(params int[] codes) => Put(1, CardLocation.Grave, CardPosition.FaceUpAttack, codes);

    /// <summary>A card among the spells is equipped to a monster.</summary>
    public Scene Equip(int code, int bearer)
    {
        equipped.Add((code, bearer));
        return this;
    }

    /// <summary>The effects of this card, which lies there already, are negated.</summary>
    public Scene Negated(int code)
    {
        var index = field.FindIndex(card => card.Code == code);
        field[index] = field[index] with { IsNegated = true };
        return this;
    }

    /// <summary>The card, which the AI has seen there, lies face-down now.</summary>
    public Scene TurnedDown(int code)
    {
        turnedDown = code;
        return this;
    }

    /// <summary>The monster has come in this turn.</summary>
    public Scene Summons(int code)
    {
        summoned = code;
        return this;
    }

    /// <summary>The opponent has just activated this card of theirs.</summary>
    public Scene EnemyActivates(int code) => Activates(code);

    /// <summary>Whoever controls this card has just activated it.</summary>
    public Scene Activates(int code)
    {
        chained = code;
        return this;
    }

    /// <summary>The effect of this card of the AI's resolves, and may ask for cards.</summary>
    public Scene Solves(int code)
    {
        (chained, isSolving) = (code, true);
        return this;
    }

    /// <summary>The monster has so many materials.</summary>
    public Scene Materials(int code, int count)
    {
        materials = (code, count);
        return this;
    }

    /// <summary>Cards offer their effect with this number, and not the first one.</summary>
    public Scene Effect(int number)
    {
        effect = number;
        return this;
    }

    /// <summary>The first monster has just declared an attack on the second, or on the player if that is 0.</summary>
    public Scene Attack(int attacker, int target = 0)
    {
        fight = (attacker, target);
        return this;
    }

    /// <summary>Which of these cards the AI chains, or "Pass".</summary>
    public string Chain(Codes activate)
    {
        var table = SetUp();
        ListedChainEffect[] effects =
            [.. activate.All.Select(code => new ListedChainEffect(false, code, Find(code).Place, AIUtil.GetStringId(code, effect)))];
        var answer = BitConverter.ToInt32(table.Ask(new SelectChain(0, 0, 0, 0, effects)));
        return answer < 0 ? "Pass" : $"Activate {activate.All[answer]}";
    }

    /// <summary>What the AI does in a main phase that offers this.</summary>
    public string Idle(Codes summon = default, Codes special = default, Codes turn = default, Codes setMonster = default,
        Codes setSpell = default, Codes activate = default, bool battle = true, bool end = true)
    {
        var table = SetUp();
        var prompt = new SelectIdleCmd
        {
            Summons = Listed(summon), SpecialSummons = Listed(special), PositionChanges = Listed(turn), MonsterSets = Listed(setMonster),
            SpellSets = Listed(setSpell), Effects = Effects(activate), CanEnterBattlePhase = battle, CanEndTurn = end,
        };
        var answer = Command(table.Ask(prompt));
        Codes[] offers = [summon, special, turn, setMonster, setSpell, activate];
        return answer.Kind < offers.Length ? $"{answer.Idle} {offers[answer.Kind].All[answer.Index]}" : $"{answer.Idle}";
    }

    /// <summary>How the AI lets the monster come to the field.</summary>
    public CardPosition Position(int code) => (CardPosition)BitConverter.ToInt32(SetUp().Ask(new SelectPosition(0, code, CardPosition.FaceUp)));

    /// <summary>What the AI does in a battle phase that offers this.</summary>
    public string Battle(Codes attack = default, Codes activate = default, bool direct = false, bool main2 = true, bool end = true)
    {
        moment.Phase = DuelPhase.BattleStart;
        var table = SetUp();
        ListedAttacker[] attackers = [.. All(attack).Select(code => new ListedAttacker(code, PlaceOf(code), direct))];
        var prompt = new SelectBattleCmd { Attackers = attackers, Effects = Effects(activate), CanEnterMainPhase2 = main2, CanEndTurn = end };
        var answer = Command(table.Ask(prompt));
        if (answer.Battle == BattleCommand.Activate) return $"Activate {activate.All[answer.Index]}";
        if (answer.Battle != BattleCommand.Attack) return $"{answer.Battle}";
        return $"Attack with {attack.All[answer.Index]}{Target(table)}";
    }

    /// <summary>The monster attacks directly, and another one comes in its way. Whether the AI goes on.</summary>
    public bool AttacksAgain(int attacker, int blocker)
    {
        moment.Phase = DuelPhase.BattleStart;
        var table = SetUp();
        table.Ask(new SelectBattleCmd { Attackers = [new ListedAttacker(attacker, PlaceOf(attacker), true)], CanEnterMainPhase2 = true });
        table.Tell(new Attack(Find(attacker).Place, default));
        EnemyMonsters(blocker);
        table.Put(field[^1]);
        table.Refresh();
        return BitConverter.ToInt32(table.Ask(new SelectYesNo(0, AttackAgain))) == 1;
    }

    /// <summary>The monster attacks another one, which leaves the field. Whether the AI goes on.</summary>
    public bool AttacksOpenField(int attacker, int target)
    {
        moment.Phase = DuelPhase.BattleStart;
        var table = SetUp();
        table.Ask(new SelectBattleCmd { Attackers = [new ListedAttacker(attacker, PlaceOf(attacker), false)], CanEnterMainPhase2 = true });
        table.Tell(new Attack(Find(attacker).Place, Find(target).Place));
        table.Tell(new Move(target, Find(target).Place, new SceneCard(target, 1, CardLocation.Grave, 0, CardPosition.FaceUpAttack).Place, 0));
        return BitConverter.ToInt32(table.Ask(new SelectYesNo(0, AttackAgain))) == 1;
    }

    /// <summary>The monster attacks a defender, which stands, and it or the next one could attack that again. Whether the AI does so.</summary>
    public bool AttacksWallAgain(int attacker, int wall, int pierced = 0, int? next = null)
    {
        moment.Phase = DuelPhase.BattleStart;
        var table = SetUp();
        var (own, enemy) = (cards[attacker], cards[wall]);
        table.Tell(new Attack(Find(attacker).Place, Find(wall).Place));
        table.Tell(new Battle(new(Find(attacker).Place, own.Attack, own.Defense, 0), new(Find(wall).Place, enemy.Attack, enemy.Defense, 0)));
        if (pierced > 0) table.Tell(new Damage(1, pierced));
        var again = next ?? attacker;
        var prompt = new SelectBattleCmd { Attackers = [new ListedAttacker(again, PlaceOf(again), false)], CanEnterMainPhase2 = true };
        return Command(table.Ask(prompt)).Battle == BattleCommand.Attack;
    }

    /// <summary>Which cards the AI chooses from these. A code that stands twice means two copies.</summary>
    public int[] Choose(Codes from, int min = 1, int max = 1, int hint = 0, bool cancelable = false) => Choose(SetUp(), from, min, max, hint, cancelable);

    /// <summary>Which of these cards the AI uses as material for the monster that it special summons.</summary>
    public int[] Material(int monster, int[] from, int hint, int count = 1)
    {
        var table = SetUp();
        table.Ask(new SelectIdleCmd { SpecialSummons = Listed(monster), CanEndTurn = true });
        return Choose(table, from, count, count, hint, false);
    }

    /// <summary>Which of these cards the AI targets with the spell that it plays, or chooses when it has paid with one of the others.</summary>
    public int Aim(int spell, int[] targets, params int[] payers) => Aim(spell, targets, payers, 1, HintMsg.Target)[0];

    /// <summary>Whom the AI revives with the spell that it plays, if it may take them all.</summary>
    public int[] Revive(int spell, int[] fallen) => Aim(spell, fallen, [], fallen.Length, HintMsg.SpSummon);

    private int[] Aim(int spell, int[] targets, int[] payers, int max, int hint)
    {
        var table = SetUp();
        table.Ask(new SelectIdleCmd { Effects = Effects(spell), CanEndTurn = true });
        if (payers.Length > 0) Choose(table, payers, 1, 1, HintMsg.Release, false);
        return Choose(table, targets, 1, max, hint, false);
    }

    private int[] Choose(SeatTable table, Codes from, int min, int max, int hint, bool cancelable)
    {
        if (hint != 0) table.Tell(new Hint(HintKind.Select, 0, hint));
        var copies = field.ToLookup(card => card.Code);
        PlacedCard[] offered = [.. from.All.Select((code, i) => new PlacedCard(code, copies[code].ElementAt(from.All.Take(i).Count(code.Equals)).Place))];
        CardsAnswer.TryRead(table.Ask(new SelectCard(0, cancelable, min, max, offered)), out var chosen);
        return [.. chosen.Indexes.ToArray().Select(index => from.All[index])];
    }

    /// <summary>The engine asks for the target only when there are monsters to attack.</summary>
    private string Target(SeatTable table)
    {
        var targets = field.FindAll(card => card is { Player: 1, Location: CardLocation.MonsterZone });
        if (targets.Count == 0) return "";
        table.Tell(new Hint(HintKind.Select, 0, HintMsg.AttackTarget));
        PlacedCard[] offered = [.. targets.Select(card => new PlacedCard(card.Code, card.Place))];
        CardsAnswer.TryRead(table.Ask(new SelectCard(0, true, 1, 1, offered)), out var chosen);
        return chosen.IsNone ? "" : $" at {targets[chosen.Indexes[0]].Code}";
    }

    private SeatTable SetUp()
    {
        foreach (var card in field) cards.TryAdd(card.Code, SceneCards.Make(card.Code));
        var table = new SeatTable(deck, cards.Values, seed);
        table.Start(lifePoints.Own, lifePoints.Enemy);
        for (var turn = 1; turn <= moment.Turn; turn++) table.Tell(new NewTurn((moment.Player + moment.Turn - turn) % 2));
        table.Tell(new NewPhase(moment.Phase));
        if (isTeam) table.Tell(new TagSwap(0, 40, 0, 0, [], []));
        foreach (var card in field) table.Put(card);
        foreach (var (code, bearer) in equipped) table.Tell(new Equip(Find(code).Place, Find(bearer).Place));
        table.Refresh();
        if (turnedDown is { } hidden) table.Tell(new PosChange(hidden, Find(hidden).Place, CardPosition.FaceDownDefence));
        for (var i = 0; i < materials.Count; i++)
        {
            var bearer = Find(materials.Code);
            table.Tell(new Move(i + 1, default, new CardPlace(bearer.Player, CardLocation.MonsterZone | CardLocation.Overlay, bearer.Sequence), 0));
        }
        if (summoned is { } newcomer)
        {
            table.Tell(new Summoning(newcomer, Find(newcomer).Place));
            table.Tell(GameMessage.Summoned);
        }
        if (fight is var (attacker, target)) table.Tell(new Attack(Find(attacker).Place, target == 0 ? default : Find(target).Place));
        if (chained is { } link) table.Tell(new Chaining(link, Find(link).Place, Find(link).Place, AIUtil.GetStringId(link, 0), 1));
        if (isSolving) table.Tell(new ChainSolving(1));
        return table;
    }

    private Scene Put(int player, CardLocation location, CardPosition position, int[] codes)
    {
        foreach (var code in codes)
        {
            var sequence = field.Count(card => card.Player == player && card.Location == location);
            field.Add(new SceneCard(code, player, location, sequence, position));
        }
        return this;
    }

    private SceneCard Find(int code) => field.Find(card => card.Code == code) ?? throw new ArgumentException($"Card {code} lies nowhere.");

    private ShortPlace PlaceOf(int code) => Find(code).Place;

    private ListedCard[] Listed(Codes codes) => [.. All(codes).Select(code => new ListedCard(code, PlaceOf(code)))];

    private ListedEffect[] Effects(Codes codes) =>
        [.. All(codes).Select(code => new ListedEffect(code, PlaceOf(code), AIUtil.GetStringId(code, effect)))];

    private static int[] All(Codes codes) => codes.All ?? [];

    private static CommandAnswer Command(byte[] answer) => CommandAnswer.From(BitConverter.ToInt32(answer));
}
