using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Thimble;

namespace Kestrel.Sandbox;

/// <summary>Changes the duel of a host that waits at a main-phase prompt. The viewer hears of it at <see cref="DeliverReload"/>.</summary>
public sealed class SandboxEdits(Zephyro host)
{
    /// <summary>The answer that makes the engine send a new prompt after an edit.</summary>
    public static readonly int RedrawAnswer = new CommandAnswer(IdleCommand.ShuffleHand).Value;

    private const int FieldZoneSlot = 5, MaxCardsInPiles = 200;
    private const string NoSuchPlayer = "player must be 0 (you) or 1 (opponent)";

    private static readonly CardLocation[] Piles = [CardLocation.Deck, CardLocation.Hand, CardLocation.Grave, CardLocation.Removed, CardLocation.Extra];

    private IRulesDuel Duel => host.Duel!;

    public (int Player0, int Player1) LifePoints
    {
        get
        {
            var body = new MessageReader(Duel.QueryField()[1..]);
            var whole = ReloadField.Read(ref body);
            return (whole.Player0.LifePoints, whole.Player1.LifePoints);
        }
    }

    public int Count(int player, CardLocation location) => Duel.CountCards(player, location);

    /// <summary>One code a slot; 0 for an empty one.</summary>
    public List<int> ReadZoneCodes(int player, CardLocation location)
    {
        var codes = new List<int>();
        var records = new MessageReader(Duel.QueryCards(player, location, Query.Code));
        while (CardQuery.TryRead(ref records, out var card)) codes.Add(card.IsEmpty ? 0 : card.Code);
        return codes;
    }

    private static string Side(int player) => Loc.Text(player == 0 ? "your side" : "their side");

    public SandboxResult SetLifePoints(int player, int lifePoints)
    {
        if (player is not (0 or 1)) return SandboxResult.Fail(NoSuchPlayer);
        if (lifePoints < 0) return SandboxResult.Fail("life points must be >= 0");
        lifePoints = Math.Min(lifePoints, SandboxPlayerSpec.MaxLifePoints);
        return RunLua($"Duel.SetLP({player},{lifePoints})", "lp") ?? SandboxResult.Ok("LP of {0} set to {1}", Side(player), lifePoints);
    }

    /// <summary>Any card may go into any free zone, whatever its type.</summary>
    public SandboxResult AddCard(int player, int code, SandboxZone zone, int sequence, bool faceDown, bool defense)
    {
        if (player is not (0 or 1)) return SandboxResult.Fail(NoSuchPlayer);
        if (code < 1) return SandboxResult.Fail("card id must be a positive number");
        if (CardsManager.Find(code) is not { } card) return SandboxResult.Fail("card id {0} is not in the loaded card pool", code);
        if (Piles.Sum(pile => Count(player, pile)) >= MaxCardsInPiles) return SandboxResult.Fail("{0} has too many cards", Side(player));
        var (name, place) = (SandboxText.CardName(code), Loc.Text(zone.ToString()));
        if (Refusal(player, card, zone, sequence) is { } refusal)
            return SandboxResult.Fail(refusal, Side(player), sequence + 1, name, place.ToLowerInvariant());
        if (zone is SandboxZone.PendulumZone or SandboxZone.XyzMaterial) return AddByScript(player, SandboxCardSpec.Of(code, zone, sequence), name);

        var (location, slot, position) = ResolveCommonZone(card, zone, sequence, faceDown, defense);
        var before = Count(player, location);
        Duel.AddCard(code, player, player, location, slot, position);
        if (Count(player, location) == before)
            return SandboxResult.Fail("the core refused '{0}' on {1}: {2} (slot {3})", name, Side(player), place, slot + 1);
        var where = zone is SandboxZone.MonsterZone or SandboxZone.SpellTrapZone ? " " + Loc.Text("(slot {0})", slot + 1) : "";
        var face = position == CardPosition.FaceDownDefence ? " " + Loc.Text("face-down") : "";
        return SandboxResult.Ok("'{0}' added to {1}: {2}", name, Side(player), place + where + face);
    }

    /// <summary>An edit that changes nothing, so that the engine asks afresh.</summary>
    public SandboxResult Touch() => RunLua("Debug.ReloadFieldEnd()", "reload") ?? SandboxResult.Ok("field reload");

    /// <summary>Passes on what the edits made the engine say.</summary>
    public void DrainCoreBuffer() => host.KSTR_Analyse(Duel.TakeMessages());

    /// <summary>Sends the whole field. The open prompt then has to be answered with <see cref="RedrawAnswer"/>.</summary>
    public void DeliverReload()
    {
        DrainCoreBuffer();
        host.KSTR_Analyse(Duel.QueryField());
        var links = new MessageWriter();
        for (var player = 0; player < 2; player++)
        {
            WriteLinks(ref links, player, CardLocation.MonsterZone);
            WriteLinks(ref links, player, CardLocation.SpellZone);
        }
        host.KSTR_Analyse(links.Written);
    }

    /// <summary>Writes the messages for counters, equipment and targets, which a reloaded field has lost.</summary>
    private void WriteLinks(ref MessageWriter into, int player, CardLocation row)
    {
        var records = new MessageReader(Duel.QueryCards(player, row, Query.Position | Query.EquipCard | Query.TargetCard | Query.Counters));
        while (CardQuery.TryRead(ref records, out var card))
        {
            if (card.IsEmpty) continue;
            if (card.Has(Query.EquipCard)) into.Message(new Equip(card.Place, card.EquipTarget));
            foreach (var target in card.Targets) into.Message(new CardTarget(card.Place, target));
            foreach (var counter in card.Counters)
                into.Message(new AddCounter(counter & 0xFFFF, new ShortPlace(player, row, card.Place.Sequence), counter >> 16));
        }
    }

    private static (CardLocation Location, int Slot, CardPosition Position) ResolveCommonZone(
        Card card, SandboxZone zone, int sequence, bool faceDown, bool defense)
    {
        var face = faceDown ? CardPosition.FaceDownDefence : CardPosition.FaceUpAttack;
        return zone switch
        {
            SandboxZone.Deck => (CardLocation.Deck, sequence, CardPosition.FaceDownDefence),
            SandboxZone.Hand => (CardLocation.Hand, 0, CardPosition.FaceUpAttack),
            SandboxZone.MonsterZone => (CardLocation.MonsterZone, sequence, defense && !faceDown ? CardPosition.FaceUpDefence : face),
            SandboxZone.SpellTrapZone => (CardLocation.SpellZone, sequence, face),
            SandboxZone.FieldZone => (CardLocation.SpellZone, FieldZoneSlot, face),
            SandboxZone.Grave => (CardLocation.Grave, 0, CardPosition.FaceUpAttack),
            SandboxZone.Banish => (CardLocation.Removed, 0, face),
            _ => (CardLocation.Extra, 0, SandboxPlacement.BelongsFaceUpInExtra(card) ? CardPosition.FaceUpAttack : CardPosition.FaceDownDefence),
        };
    }

    /// <summary>The first row that applies refuses. Its places are player, slot, card and zone.</summary>
    private string? Refusal(int player, Card card, SandboxZone zone, int slot) => zone switch
    {
        _ when !Enum.IsDefined(zone) => "unsupported zone {3}",
        SandboxZone.Deck or SandboxZone.Hand when card.IsExtraCard() =>
            "'{2}' is an extra-deck monster — the core reroutes it to the extra deck when it is added to the {3}. Use the Extra zone.",
        SandboxZone.Deck when slot is < 0 or > 2 => "deck sequence must be 0 (top), 1 (bottom) or 2 (shuffle in)",
        SandboxZone.MonsterZone when (uint)slot >= SandboxPlacement.MonsterSlots => "monster zone sequence must be 0-4, or 5/6 for the extra monster zones",
        SandboxZone.MonsterZone when MonsterAt(player, slot) != 0 => "monster zone {1} on {0} is already occupied",
        SandboxZone.MonsterZone when slot >= SandboxPlacement.FirstSharedSlot && MonsterAt(1 - player, SandboxPlacement.SharedSlotSum - slot) != 0 =>
            "extra monster zone {1} is blocked — the opponent occupies the shared slot",
        SandboxZone.SpellTrapZone when (uint)slot >= SandboxPlacement.SpellTrapSlots =>
            "spell/trap zone sequence must be 0-4 (5 is the field zone — use FieldZone)",
        SandboxZone.SpellTrapZone when SpellAt(player, slot) != 0 => "spell/trap zone {1} on {0} is already occupied",
        SandboxZone.FieldZone when SpellAt(player, FieldZoneSlot) != 0 => "the field zone on {0} is already occupied",
        SandboxZone.PendulumZone when slot is not (0 or 1) => "pendulum zone sequence must be 0 (left) or 1 (right)",
        SandboxZone.XyzMaterial when (uint)slot >= SandboxPlacement.MonsterSlots => "monster zone sequence must be 0-6 to attach XYZ material",
        SandboxZone.XyzMaterial when MonsterAt(player, slot) == 0 => "monster zone {1} on {0} is empty — XYZ material attaches to a monster",
        SandboxZone.XyzMaterial when !SandboxPlacement.IsXyz(MonsterAt(player, slot)) =>
            "the monster in zone {1} on {0} is not an XYZ monster, so nothing can be attached to it",
        _ => null,
    };

    private int MonsterAt(int player, int slot) => ReadZoneCodes(player, CardLocation.MonsterZone)[slot];

    private int SpellAt(int player, int slot) => ReadZoneCodes(player, CardLocation.SpellZone)[slot];

    private SandboxResult AddByScript(int player, SandboxCardSpec card, string name)
    {
        var (isScale, slot, before) = (card.Zone() == SandboxZone.PendulumZone, card.sequence, Count(player, CardLocation.SpellZone));
        if (RunLua(SandboxScenario.CardLine(player, card), isScale ? "pzone" : "xyz") is { } failure) return failure;
        if (!isScale)
        {
            var holder = SandboxText.CardName(MonsterAt(player, slot));
            return SandboxResult.Ok("'{0}' attached as XYZ material under '{1}' ({2}, monster zone {3})", name, holder, Side(player), slot + 1);
        }
        return Count(player, CardLocation.SpellZone) > before
            ? SandboxResult.Ok("'{0}' added to {1}: pendulum zone {2}", name, Side(player), slot + 1)
            : SandboxResult.Fail(
                "the core refused '{0}' on {1}: pendulum zone {2} — it shares spell/trap slot 1 or 5, so a card already sitting there blocks it",
                name, Side(player), slot + 1);
    }

    /// <summary>Runs one line in the waiting duel. Null when that went well.</summary>
    private SandboxResult? RunLua(string line, string kind)
    {
        var path = $"{SandboxScenario.ScenarioDirectory}_kstr-sandbox-{kind}.lua";
        try
        {
            SafeFile.WriteText(DataFolder.Current.PathOf(path), line + "\n");
        }
        catch (Exception failure) when (SandboxScenario.IsFileFailure(failure))
        {
            return SandboxResult.Fail("could not write the injection script: {0}", failure.Message);
        }
        return Duel.LoadScript(path) ? null : SandboxResult.Fail("the core rejected the injected script ({0}) — check the duel log", path);
    }
}
