using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

public class CardTests
{
    [Theory]
    [InlineData(1005, true, true)]
    [InlineData(1025, true, false)] // too far for another picture
    [InlineData(900, true, true)]   // a smaller alias always counts
    [InlineData(0, false, false)]
    public void A_card_counts_as_its_alias(int alias, bool isCode, bool isOriginal)
    {
        var card = new ClientCard(1000, CardLocation.Hand) { Alias = alias };
        Assert.Equal((isCode, isOriginal), (card.IsCode(alias == 0 ? 1 : alias), card.IsOriginalCode(alias == 0 ? 1 : alias)));
        Assert.Equal(alias is 1005, new ChainInfo(card).IsActivateCode(alias == 0 ? 1 : alias));
    }

    [Theory]
    [InlineData(CardType.Link, CardLocation.MonsterZone, 5, CardLinkMarker.Bottom | CardLinkMarker.Top, 0x80002)]
    [InlineData(CardType.Link, CardLocation.MonsterZone, 2, CardLinkMarker.TopLeft, 1 << 5 | 1 << 22)]
    [InlineData(CardType.Link, CardLocation.SpellZone, 5, CardLinkMarker.Bottom, 0)]
    [InlineData(CardType.Effect, CardLocation.MonsterZone, 5, CardLinkMarker.Bottom, 0)]
    public void Link_arrows_point_at_zones(CardType type, CardLocation location, int sequence, CardLinkMarker markers, int zones) =>
        Assert.Equal(zones, new ClientCard(1, location, sequence, CardPosition.FaceUpAttack) { Type = type, LinkMarker = markers }.GetLinkedZones());

    [Fact]
    public void A_copy_that_was_seen_anywhere_is_no_longer_in_the_deck()
    {
        var field = new ClientField();
        field.Hand.Add(new ClientCard(7, CardLocation.Hand));
        field.Graveyard.Add(new ClientCard(7, CardLocation.Grave));
        field.Banished.Add(new ClientCard(7, CardLocation.Removed));
        field.MonsterZone[0] = new ClientCard(1, CardLocation.MonsterZone) { Overlays = { 7, 8 } };
        Assert.Equal((1, 0), (field.GetRemainingCount(7, 5), field.GetRemainingCount(7, 3)));
    }

    [Fact]
    public void A_card_is_linked_to_a_target_once_and_never_to_thousands()
    {
        var (card, target) = (new ClientCard(1, CardLocation.SpellZone), new ClientCard(2, CardLocation.MonsterZone));
        for (var time = 0; time < 2; time++) card.AddTarget(target);
        Assert.Equal((1, 1), (card.TargetCards.Count, target.OwnTargets.Count));
        for (var i = 0; i < 1000; i++)
        {
            var gone = new ClientCard(3, CardLocation.Hand);
            gone.AddTarget(target);
            gone.EquipTo(target);
        }
        Assert.Equal((256, 256), (target.OwnTargets.Count, target.EquipCards.Count));
        target.DropLinks();
        Assert.Empty(card.TargetCards);
    }

    [Fact]
    public void A_record_changes_only_what_it_tells()
    {
        var card = new ClientCard(1, CardLocation.MonsterZone) { Attack = 1000, Level = 4, Type = CardType.Link };
        card.Overlays.Add(5);
        card.Update(new CardQuery { Fields = Query.Attack | Query.Status | Query.OverlayCard, Attack = 1800, Status = 9 }, new Auton.Game.Duel());
        Assert.Equal((1800, 4, 0), (card.Attack, card.Level, card.Overlays.Count));
        Assert.True(card.IsDisabled() && card.IsCanRevive()); // once properly summoned, even a link monster comes back
    }

    [Theory]
    [InlineData(0x10A5 | 0x8L << 16, 0xA5, true)]
    [InlineData(0x10A5 | 0x8L << 16, 0x10A5, true)]
    [InlineData(0x10A5 | 0x8L << 16, 0x20A5, false)]
    [InlineData(0x10A5 | 0x8L << 16, 0x8, true)]
    [InlineData(0x10A5 | 0x8L << 16, 0x9, false)]
    [InlineData(0L, 0x8, false)]
    public void Sets_have_parts(long sets, int asked, bool belongs) =>
        Assert.Equal(belongs, new NamedCard(new CardData { Code = 1, Setcode = sets }, 3, "", "").HasSetcode(asked));

    [Fact]
    public void Extra_deck_monsters_need_a_zone_that_a_link_points_to()
    {
        var duel = new Auton.Game.Duel { IsNewRule = true };
        var util = new AIUtil(duel);
        Assert.Equal(Zones.ExtraMonsterZones, util.GetBotAvailZonesFromExtraDeck());

        var link = new ClientCard(1, CardLocation.MonsterZone, 5, CardPosition.FaceUpAttack) { LinkMarker = CardLinkMarker.BottomLeft | CardLinkMarker.Bottom };
        duel.Fields[0].MonsterZone[5] = link;
        duel.Fields[0].MonsterZone[1] = new ClientCard(2, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack);
        Assert.Equal(Zones.z0, util.GetBotAvailZonesFromExtraDeck());
        Assert.Equal(Zones.z0 | Zones.z1, util.GetBotAvailZonesFromExtraDeck(duel.Fields[0].MonsterZone[1]!));
        Assert.Equal(Zones.ExtraMonsterZones, util.GetBotAvailZonesFromExtraDeck(link));
    }

    [Fact]
    public void Materials_are_found_in_order()
    {
        var util = new AIUtil(new Auton.Game.Duel());
        ClientCard[] cards = [Level(2), Level(2), Level(3)];
        cards[0].Type = CardType.Tuner;
        Assert.Equal([[cards[0], cards[2]]], util.GetSynchroMaterials(cards, 5, 1, 1));
        Assert.Equal([[cards[0], cards[1]]], util.GetXyzMaterials(cards, 2, 2));
    }

    [Fact]
    public void A_spared_monster_is_no_synchro_material_and_hides_none()
    {
        var util = new AIUtil(new Auton.Game.Duel());
        var (tuner, spared, other, small) = (Level(2), Level(6), Level(6), Level(4));
        tuner.Type = CardType.Tuner;
        Assert.Equal([[tuner, other]], util.GetSynchroMaterials([tuner, spared, other], 8, 1, 1, n_tuner_func: card => card != spared));
        Assert.Empty(util.GetSynchroMaterials([tuner, spared, small], 12, 1, 1, n_tuner_func: card => card != spared));
        spared.Type = CardType.Tuner;
        Assert.Equal([[small, spared]], util.GetSynchroMaterials([small, other, spared], 10, 1, 1));
    }

    private static ClientCard Level(int level) => new(level, CardLocation.Hand) { Level = level };
}
