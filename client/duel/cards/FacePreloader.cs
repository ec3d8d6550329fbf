using Corvane3.Engine;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Kestrel.Services;

namespace Corvane3.Duel;

/// <summary>
/// Has the faces of cards in the next messages painted ahead, so that no card flies in with an empty frame. What the player may choose counts too: a search
/// brings cards to the table that no message has moved before.
/// </summary>
internal sealed class FacePreloader(MessageQueue queue)
{
    private const int MessagesAhead = 40;

    /// <summary>More than a search of a whole deck offers. A server can name every card there is, and finished pictures wait for their frame.</summary>
    private const int MaxLoading = 64;

    private readonly HashSet<int> requested = [];
    private int loading;
    private (Package? First, int Count) seen;

    public void Step(CancellationToken token)
    {
        var now = (queue.packages.FirstOrDefault(), Math.Min(queue.packages.Count, MessagesAhead));
        if (now == seen) return;
        seen = now;
        foreach (var code in queue.packages.Take(MessagesAhead).SelectMany(CodesIn))
            if (code > 0 && loading < MaxLoading && requested.Add(code)) Preload(code, token).Forget();
    }

    /// <summary>
    /// Has the small faces of the player's deck made, for the lists of searches. Those of the Extra Deck stay, since a click opens its list. The others are
    /// read from their files again when a message names them, which is quick. One at a time, so that what is in sight comes first.
    /// </summary>
    public static async Task PreloadOwnDeck(CancellationToken token)
    {
        if (DeckStore.TryRead(DeckKey.InUse) is not { } deck) return;
        foreach (var code in deck.Extra.Distinct()) await PreloadSmall(code, isKept: true, token);
        foreach (var code in deck.Main.Distinct()) await PreloadSmall(code, isKept: false, token);
        RenderTexturePool.Clear();
        ProcessMemory.Collect(); // what faces are painted with takes 40 MB
    }

    private static int[] CodesIn(Package package)
    {
        if (package.TryRead(out Move move)) return [move.Code];
        if (package.TryRead(out PosChange turn)) return [turn.Code];
        if (package.TryRead(out Chaining activation)) return [activation.Code];
        if (package.TryRead(out Draw draw)) return Array.ConvertAll(draw.Cards.ToArray(), code => code & ~Draw.Shown);
        if (package.TryRead(out ConfirmCards reveal)) return Array.ConvertAll(reveal.Cards.ToArray(), card => card.Code);
        if (package.TryRead(out SelectIdleCmd command)) return Array.ConvertAll(command.SpecialSummons.ToArray(), card => card.Code);
        if (package.TryRead(out SelectCard choice)) return Array.ConvertAll(choice.Cards.ToArray(), card => card.Code);
        return package.TryRead(out SelectUnselect group) ? Array.ConvertAll(group.Cards.ToArray(), card => card.Code) : [];
    }

    /// <summary>Loads the faces for the table and for lists. The cache keeps both as long as it has room.</summary>
    private async Task Preload(int code, CancellationToken token)
    {
        loading++;
        try
        {
            if (await CardImageLoader.LoadTableCardAsync(code, persistent: true, token) is not null) CardImageLoader.ReleaseTableCard(code);
            await PreloadSmall(code, isKept: true, token);
        }
        finally
        {
            loading--;
        }
    }

    private static async Task PreloadSmall(int code, bool isKept, CancellationToken token)
    {
        if (await CardImageLoader.LoadCardAsync(code, isKept, token, thumbnail: true) is not null) CardImageLoader.ReleaseCard(code, thumbnail: true);
    }
}
