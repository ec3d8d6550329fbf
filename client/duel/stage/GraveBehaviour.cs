using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;
using LumoGame.Bg;

namespace Corvane3.Duel;

/// <summary>A graveyard or banished pile under the pointer, and the lights that tell how full it is and that a card comes or goes.</summary>
public sealed class GraveBehaviour : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    private const float HoverGlow = 0.55f, PressGlow = 1;
    private const int IdleLevels = 3, CardsPerLevel = 10;

    private PileView pile = null!;
    private BgEffectManager manager = null!;
    private int idleLevel;
    private bool isHovered;

    public event Action<GPS>? Clicked;

    public GPS Place => pile.Zone.Place;

    private bool IsGrave => pile.Zone.Location == CardLocation.Grave;

    private string Prefix => IsGrave ? "Grave" : "Exclude";

    internal static GraveBehaviour Create(PileView pile, BgEffectManager manager)
    {
        var behavior = pile.Node.Add<GraveBehaviour>();
        (behavior.pile, behavior.manager) = (pile, manager);
        var box = pile.Node.Add<HitBox>();
        (box.Center, box.Size) = (pile.Zone.Center + Vector3.UnitY / 2, new Vector3(pile.Zone.Size.X, 1, pile.Zone.Size.Y));
        manager.Node.GetChildByName($"POS_{behavior.Prefix}")?.Transform.WorldPosition = pile.Zone.Center;
        return behavior;
    }

    public void OnPointerEnter(PointerEvent e) => SetHovered(true);

    public void OnPointerExit(PointerEvent e) => SetHovered(false);

    public void OnPointerDown(PointerEvent e) => pile.SetGlow(PressGlow);

    public void OnPointerUp(PointerEvent e) => SetHovered(isHovered);

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button != MouseButton.Left) return;
        Sounds.PlaySE("SE_DUEL_SELECT");
        Clicked?.Invoke(Place);
    }

    /// <summary>Returns at once; each of the two effects plays after its own delay.</summary>
    public void PlayEffect(bool isIn)
    {
        var name = Prefix + (isIn ? "In" : "Out");
        PlayLater(name, $"SE_{(IsGrave ? "CEMETARY" : "EXCLUSION")}_{(isIn ? "ABSORB" : "GOOUT")}");
        PlayLater(name + "end", "");
    }

    protected override void OnFrame()
    {
        var level = pile.Count > 0 ? Math.Min(IdleLevels, pile.Count / CardsPerLevel + 1) : 0;
        if (level == idleLevel) return;
        manager.GetElement<ParticleSystem>($"{Prefix}IdleS{idleLevel}")?.Stop();
        manager.GetElement<ParticleSystem>($"{Prefix}IdleS{level}")?.Play();
        idleLevel = level;
    }

    private void SetHovered(bool hovered)
    {
        isHovered = hovered;
        pile.SetGlow(hovered ? HoverGlow : 0);
    }

    private void PlayLater(string label, string sound)
    {
        var effect = manager.GetElement<BgEffectSetting>(label);
        Tween.Wait(effect?.delay ?? 0).For(this).OnComplete(() =>
        {
            effect?.particle?.Play();
            Sounds.PlaySE(sound);
        });
    }
}
