using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Shows the top of a chain of two or more links, when a link is added and when one resolves.</summary>
internal sealed class ChainScenes(DuelSession session)
{
    private const double NumberSoundTime = 0.767;
    private const int LinksInStack = 4, LinksInResolve = 3;

    private List<ChainLink> Chain => session.State.Chain;

    private bool IsWanted => Chain.Count > 1 && session.Setup.IsOn(ModeOptions.Chain);

    public async Task ShowStack()
    {
        var count = Chain.Count;
        if (!IsWanted || !session.Pace.IsNew(Chain[count - 1].Controller, $"link {count}")) return;
        using var scene = new PlayingScene(session, count == 2 ? "DuelChainStack01" : "DuelChainStack02");
        Dress(scene, count, LinksInStack);
        if (count > 2)
        {
            Sounds.PlaySE("SE_DUELCHAIN_STACK02");
            Tween.Wait(NumberSoundTime).For(scene.Node).OnComplete(() => Sounds.PlaySE($"SE_DUEL_CHAIN_NUMEFF_0{Math.Min(count - 2, 3)}"));
        }
        await scene.WaitAsync();
    }

    /// <summary>Shows that a chain link resolves. Only the first one gets the caption and the whole scene.</summary>
    public async Task ShowResolve()
    {
        var link = session.State.chainSolvingIndex;
        if (!IsWanted || !session.Pace.IsNew(Chain[link - 1].Controller, $"resolving link {link}")) return;
        using var scene = new PlayingScene(session, $"DuelChainResolve0{Math.Min(link, 3)}");
        Dress(scene, link, LinksInResolve);
        if (link != Chain.Count)
        {
            scene.Part("ResolveTextSet")?.Active = false;
            scene.Director.Time = scene.Director.TimeOf("NextLink") ?? 0;
        }
        await scene.WaitAsync();
    }

    private void Dress(PlayingScene scene, int top, int maxLinks)
    {
        var slots = scene.Node.GetInChildren<ChainSlot>().ToList();
        var shown = slots.Take(Math.Min(top, maxLinks)).ToList();
        foreach (var unused in slots.Except(shown)) unused.Node.Active = false;
        foreach (var (index, slot) in shown.Index()) slot.Show(Chain[top - 1 - index], top - index);
        foreach (var (index, slot) in shown.Index()) slot.ConnectTo(shown.ElementAtOrDefault(index + 1));
    }
}
