using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Drawing, shuffling and revealing.</content>
public sealed partial class DuelMessage
{
    private const float HandShuffleTime = 0.15f;
    private const double CameraGlideTime = 0.25;
    private const double RevealPause = 0.1;

    /// <summary>The maximum time to reveal cards. They follow each other a second apart, and faster if there are many.</summary>
    private const double MaxRevealTime = 10;

    /// <summary>From this many cards on, revealed cards are shown in a list, to be read at the player's own pace.</summary>
    private const int MinCardsForRevealList = 4;

    protected override Task GameMessage_Draw(Draw message) => MoveAll(Change.Moves);

    protected override Task GameMessage_ShuffleDeck(ShuffleDeck message) => ShuffleDeck();

    protected override Task GameMessage_RefreshDeck(RefreshDeck message) => ShuffleDeck();

    protected override Task GameMessage_ShuffleHand(ShuffleHand message)
    {
        if (Change.Cards.Count == 0) return Done;
        Game.audio_?.PlayShuffleSE();
        return ShuffleHand(Change.Cards);
    }

    protected override Task GameMessage_ShuffleSetCard(ShuffleSetCard message) => Task.WhenAll(Change.Moves.ConvertAll(GatherAndDeal));

    protected override Task GameMessage_SwapGraveDeck(SwapGraveDeck message)
    {
        Session.Settle();
        return Done;
    }

    protected override Task GameMessage_DeckTop(DeckTop message)
    {
        if (Change.Card is not { } card) return Done;
        PrintDuelLog("Card revealed: [?]", card.data.Name ?? "");
        return ViewOf(card).AnimationConfirm(0);
    }

    protected override Task GameMessage_ConfirmDecktop(ConfirmDecktop message) => RevealDeckTop(Change.Cards, Change.Side);

    protected override Task GameMessage_ConfirmCards(ConfirmCards message) =>
        Change.Cards.Count >= MinCardsForRevealList && !Setup.InIgnoranceReplay ? view.ShowRevealedCards(Change.Cards) : RevealOnTable(Change.Cards);

    private Task ShuffleDeck() => Change.Cards.Count == 0 ? Done : Stage.PlayShuffleDeckAsync(Change.Side);

    private Task ShuffleHand(List<GameCard> hand)
    {
        foreach (var card in hand) ViewOf(card).AnimationShuffle(HandShuffleTime);
        return Session.Delay(2 * HandShuffleTime);
    }

    private async Task GatherAndDeal(CardMove move)
    {
        await ViewOf(move.Card).GatherAsync();
        await Table.MoveAsync(move);
    }

    private static double RevealGap(List<GameCard> cards) => Math.Min(1, MaxRevealTime / cards.Count);

    private async Task RevealOnTable(List<GameCard> cards)
    {
        if (cards.Count == 0) return;
        await Task.WhenAll(cards.Select((card, i) => ViewOf(card).AnimationConfirm(i * RevealGap(cards))));
        await Session.Delay(RevealPause);
    }

    /// <summary>Turns over the cards on top of a deck, while the camera leans toward it.</summary>
    private async Task RevealDeckTop(List<GameCard> cards, int side)
    {
        if (cards.Count == 0) return;
        var (camera, rest) = (Game.camera_!.cameraMain.Transform, CameraManager.mainCameraDefaultPosition);
        camera.MoveTo(rest + new Vector3(0, 0, side == 0 ? -3 : 6), CameraGlideTime);
        try
        {
            await Task.WhenAll(cards.Select((card, i) => ViewOf(card).AnimationConfirmDeckTop(i * RevealGap(cards))));
        }
        finally
        {
            camera.MoveTo(rest, CameraGlideTime);
        }
        await Session.Delay(CameraGlideTime);
    }
}
