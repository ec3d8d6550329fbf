using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>The ribbons that name the start, each turn and phase, and the result. A new one replaces the last.</summary>
internal sealed class Banners(DuelStage stage)
{
    /// <summary>The duel goes on after this many seconds, while the banner plays out.</summary>
    private const double MaxWait = 0.5;

    private static readonly Dictionary<DuelPhase, (string Template, string Sound)> Phases = new()
    {
        [DuelPhase.Draw] = ("DuelDrawPhase", "DRAW"),
        [DuelPhase.Standby] = ("DuelStanbyPhase", "STANDBY"),
        [DuelPhase.Main1] = ("DuelMain01Phase", "MAIN1"),
        [DuelPhase.BattleStart] = ("DuelBattlePhase", "BATTLE"),
        [DuelPhase.Main2] = ("DuelMain02Phase", "MAIN2"),
        [DuelPhase.End] = ("DuelEndPhase", "END"),
    };

    private Node? current, announcement;

    /// <summary>The start or the result is announced, which takes the whole middle of the table.</summary>
    public bool IsAnnouncing => announcement.Alive();

    /// <summary>Shows the turn's banner. The first turn has none: the start has just been announced.</summary>
    public Task ShowTurn(int side)
    {
        if (stage.State.turns < 2) return Task.CompletedTask;
        var playing = Play(side == 0 && stage.Session.Cast.IsPartnersTurn ? "DuelTurnChangePartner" : $"DuelTurnChange0{side}", MaxWait);
        if (stage.Session.Cast.WatchedName(side) is { } name) current?.GetInChildren<Label>().First().Text = Loc.Text("[?]", name);
        return playing;
    }

    /// <summary>Shows the phase's banner. The steps within the battle phase have none.</summary>
    public Task ShowPhase(int side, DuelPhase phase)
    {
        if (!Phases.TryGetValue(phase, out var banner)) return Task.CompletedTask;
        Sounds.PlaySE($"SE_PHASE{(side == 0 ? "" : "_OPP")}_{banner.Sound}");
        return Play(banner.Template + (side == 0 ? "_near" : "_far"), MaxWait);
    }

    /// <summary>Announces the start or the result, and waits for the end of it.</summary>
    public Task Announce(string template)
    {
        var playing = Play(template);
        announcement = current;
        return playing;
    }

    public Task Play(string template, double wait = double.PositiveInfinity)
    {
        Hide();
        if (!stage.Root.Alive()) return Task.CompletedTask;
        current = stage.Make(template);
        var director = current.GetOrAdd<Director>();
        director.Ended.Add(ended => ended.Node.Destroy());
        return director.WaitToTimeAsync(wait, token: stage.Token);
    }

    public void Hide()
    {
        if (current.Alive()) current.Destroy();
    }
}
