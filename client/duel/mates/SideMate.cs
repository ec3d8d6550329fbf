using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>The companion of one side, with all its forms as children. It enters, idles, and answers taps.</summary>
public sealed class SideMate : Component, IPointerClick
{
    private const double TapInterval = 1;

    private readonly Dictionary<int, Mate> forms = [];
    private double nextRandomTime = double.PositiveInfinity, tapTime = double.NegativeInfinity;

    /// <summary>The form on show. Null for a side without a companion.</summary>
    public Mate? Shown { get; private set; }

    /// <summary>Null before the entry, and for a companion with one form.</summary>
    public PremiumMateState? Premium { get; private set; }

    public IReadOnlyDictionary<int, Mate> Forms => forms;

    private PremiumMateRule? Rule { get; set; }

    /// <summary>Loads a companion with all its forms; nothing for 0. Without both main forms it is an ordinary companion.</summary>
    public async Task LoadAsync(int mateCode)
    {
        if (mateCode == 0) return;
        PremiumMateRules.TryGetRule(mateCode, out var rule);
        int[] ids = rule is null ? [mateCode] : [rule.BaseId, .. rule.VariantIds];
        foreach (var id in ids)
        {
            if (await SideLoader.Try($"{id}", async () => await ABLoader.LoadMateAsync(id)) is not { } form) continue;
            form.parent = Node;
            form.Node.Active = false;
            form.Transform.Position = Vector3.Zero;
            form.Transform.Rotation = Quaternion.Identity;
            form.Node.SetParent(Node);
            form.Node.SetLayerOfAll(Node.Layer);
            forms[id] = form;
            Shown ??= form;
        }
        if (rule is not null && forms.ContainsKey(rule.BaseId) && forms.ContainsKey(rule.SubId)) Rule = rule;
    }

    /// <summary>Lets the companion enter a game that starts, and undoes what the game before has done to it.</summary>
    public void Enter()
    {
        if (Shown is null) return;
        Premium?.Dispose();
        Premium = Rule is null ? null : new PremiumMateState(this, Rule);
        Shown.Node.Active = false;
        Show(Rule is null ? Shown : forms[Rule.BaseId]);
        Shown.Play(Mate.MateAction.Entry);
        RestartRandomCooldown();
    }

    /// <summary>Does nothing during a change of form.</summary>
    public void Play(Mate.MateAction action)
    {
        if (Premium is not { IsTransitioning: true }) Shown?.Play(action);
        if (action == Mate.MateAction.Defeat) nextRandomTime = double.PositiveInfinity;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || Frame.Clock.Time - tapTime < TapInterval) return;
        tapTime = Frame.Clock.Time;
        Shown?.Play(Mate.MateAction.Tap);
    }

    /// <summary>Makes the form the only visible one, but for an outgoing form that is still moving.</summary>
    internal void Show(Mate form, Mate? lingering = null)
    {
        foreach (var other in forms.Values) other.Node.Active = other == form || other == lingering;
        form.PrepareForPremiumSwapActivation();
        Shown = form;
    }

    internal void RestartRandomCooldown()
    {
        var (min, max) = Shown?.type == Mate.MateType.Aetherfall ? (20, 70) : (8, 16);
        var neverIdles = Rule?.Behavior == PremiumMateBehavior.BattlePhaseAndDirectAttack;
        nextRandomTime = neverIdles ? double.PositiveInfinity : Frame.Clock.Time + min + Frame.Random.NextDouble() * (max - min);
    }

    protected override void OnFrame()
    {
        if (Frame.Clock.Time < nextRandomTime) return;
        Play(Mate.MateAction.Random);
        RestartRandomCooldown();
    }

    protected override void OnDestroyed() => Premium?.Dispose();
}
