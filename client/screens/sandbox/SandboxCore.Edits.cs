using ArcanSharp.KelWrapper.Enums;
using Corvane3.UI;
using Corvane3;

namespace Kestrel.Sandbox;

/// <content>Live edits: when they are allowed, and how the table comes to show them.</content>
public sealed partial class SandboxCore
{
    /// <summary>The engine's life points; null without a duel.</summary>
    public (int Player0, int Player1)? CoreLifePoints => edits?.LifePoints;

    /// <summary>True while table and engine both wait at a main-phase prompt; otherwise gives the reason.</summary>
    public bool CanMutate(out string reason)
    {
        reason = session is null ? Loc.Text("sandbox mode is not active")
            : !thimble!.Host.KSTR_CoreIdle ? Loc.Text("the duel is over")
            : !session.IsPromptOpen || session.pause ? Loc.Text("the table is not waiting at a prompt")
            : session.currentMessage != GameMessage.SelectIdleCmd
                ? Loc.Text("the open prompt is {0}, not a main-phase idle command", session.currentMessage)
                : "";
        return reason.Length == 0;
    }

    [Contract] public string GateStatus() => CanMutate(out var reason) ? "ready" : "blocked: " + reason;

    /// <summary>Three lines for the log: what the engine holds, what the table shows, and whether they agree.</summary>
    public string Snapshot()
    {
        if (edits is null || session is null) return "no sandbox duel";
        var (life, state) = (edits.LifePoints, session.State);
        return $"""
            core   | LP {life.Player0}/{life.Player1} | {Counts(0)} | {Counts(1)} | idle={thimble!.Host.KSTR_CoreIdle}
            client | LP {state.life0}/{state.life1} hand={Drawn(0)}/{Drawn(1)} msg={session.currentMessage} canShuffle={CanMutate(out _)}
            sync   | {(IsClientInSync(out var detail) ? "in sync" : $"DESYNC — {detail}")}; gate {GateStatus()}
            """;

        int Count(int player, CardLocation location) => edits.Count(player, location);
        int Drawn(int player) => state.Cards.GetLocationCardCount(CardLocation.Hand, player);
        string Counts(int player) => $"p{player}: deck={Count(player, CardLocation.Deck)} hand={Count(player, CardLocation.Hand)} "
            + $"mzone={Count(player, CardLocation.MonsterZone)} szone={Count(player, CardLocation.SpellZone)} "
            + $"grave={Count(player, CardLocation.Grave)} banish={Count(player, CardLocation.Removed)} extra={Count(player, CardLocation.Extra)}";
    }

    /// <summary>Sets the life points of a player. Without a refresh the prompt stays open, and the counter follows at the player's next action.</summary>
    public SandboxResult SetLifePoints(int player, int lifePoints, bool refresh)
    {
        if (!CanMutate(out var reason)) return SandboxResult.Fail("set LP refused — {0}", reason);
        var result = edits!.SetLifePoints(player, lifePoints);
        if (refresh) return Settle(result);
        edits.DrainCoreBuffer();
        return result;
    }

    public SandboxResult AddCard(int player, int code, SandboxZone zone, int sequence, bool faceDown, bool defense) => CanMutate(out var reason)
        ? Settle(edits!.AddCard(player, code, zone, sequence, faceDown, defense))
        : SandboxResult.Fail("add card refused — {0}", reason);

    public SandboxResult ForceReload() => CanMutate(out var reason) ? Settle(edits!.Touch()) : SandboxResult.Fail("reload refused — {0}", reason);

    /// <summary>The field is queued behind the open prompt; the answer closes that, and brings a fresh one.</summary>
    private SandboxResult Settle(SandboxResult edit)
    {
        if (!edit.ok) return edit;
        var hud = Game.kelcore.GetUI<KelCoreUI>()!;
        hud.DestroyPopups();
        hud.CardList.Hide(force: true); // its cards are about to be replaced
        edits!.DeliverReload();
        session!.SendReturn(SandboxEdits.RedrawAnswer);
        return SandboxResult.Ok("{0} — board redrawn", edit.message);
    }
}
