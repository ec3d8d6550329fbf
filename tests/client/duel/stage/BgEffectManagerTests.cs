using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using LumoGame.Bg;
using Label = LumoGame.Bg.BgEffectSettingInner.AnimationLabelDefine;
using Trigger = LumoGame.Bg.BgEffectSettingInner.TriggerLabelDefine;

namespace Corvane3.Tests.Client;

public sealed class BgEffectManagerTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly BgEffectManager manager;

    public BgEffectManagerTests()
    {
        var mat = new Node("Mat_012_near");
        manager = mat.Add<BgEffectManager>();
        foreach (var label in (Label[])[Label.None, Label.ToPhase3, Label.TapAll])
            new Node($"{label}", mat).Add(new BgEffectSetting { animationLabel = label, playingOnlyActive = true });
        new Node("PhoneOnly", mat).Add(new BgEffectSetting { enableLowEndPlatformOnly = true });
        mat.SetParent(game.Tree.Root);
    }

    private string Playing => string.Join(' ', manager.Node.Children.Where(node => node.Active).Select(node => node.Name));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Trigger.DamagePhase2ToPhase3, "None ToPhase3")]
    [InlineData(Trigger.OtherSideDamagePhase2ToPhase3, "None")]
    public void A_trigger_plays_its_effects_for_four_seconds(Trigger trigger, string expected)
    {
        manager.additionalSeList.Add(new() { animationName = $"{trigger}", seLabel = "LATE", time = 1.5f });
        manager.PlayAnimatorTrigger(trigger, "NOW");
        Assert.Equal("NOW", game.Heard.Take());
        game.Wait(3.9);
        Assert.Equal(expected, Playing);
        Assert.Equal("LATE", game.Heard.Take());
        game.Wait(0.2);
        Assert.Equal("", Playing);
    }

    [Fact]
    public void A_tap_waits_for_the_last_one_to_end()
    {
        manager.PlayTapAnimation();
        game.Wait(2);
        manager.PlayTapAnimation();
        Assert.Equal("SE_FIELD_MAT012_TAP", game.Heard.Take());
        game.Wait(2.1);
        Assert.False(manager.IsTapPlaying());
    }

    [Fact]
    public void A_manager_finds_an_effect_setting_by_its_own_label()
    {
        var (manager, setting) = (new PartRecord("BgEffectManager"), new PartRecord("BgEffectSetting"));
        var effect = new NodeTemplate("Effect") { Parts = { setting } };
        setting.Set("label", "GraveIn");
        manager.Set("serializedElements", new[] { new PartReference(effect, setting) });
        var grave = game.Program.Library.Builder.Build(new NodeTemplate("Grave") { Parts = { manager }, Children = { effect } }, game.Stage);
        Assert.Same(grave.Children[0], grave.Get<BgEffectManager>()!.GetElement<BgEffectSetting>("GraveIn")!.Node);
    }
}
