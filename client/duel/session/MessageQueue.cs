using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>The messages that wait behind the current one, and what pictures want to know of them in advance.</summary>
public sealed class MessageQueue(DuelSetup setup, CardsInFlight inFlight)
{
    private const int MaxCardsInFlight = 3;

    private readonly Queue<Package> waiting = [];
    private readonly List<Package> all = [];

    /// <summary>The waiting messages, the next one first. The current one is not among them.</summary>
    public IReadOnlyCollection<Package> packages => waiting;

    /// <summary>Every message of this showing so far.</summary>
    [Contract] public IReadOnlyList<Package> allPackages => all;

    /// <summary>How many messages have had their turn.</summary>
    public long Taken { get; private set; }

    /// <summary>The duel's end is among the waiting messages.</summary>
    public bool IsEndQueued => waiting.Any(package => package.Id is GameMessage.Win or GameMessage.augur_quit);

    /// <summary>How many duels of a match begin in the waiting messages.</summary>
    public int DuelsAhead => waiting.Count(package => package.Id == GameMessage.Start);

    /// <summary>A surrender has ended the duel, which the waiting messages tell.</summary>
    public bool IsSurrenderQueued => waiting.Any(package => package.TryRead(out Win end) && end.Reason == (int)WinReason.Surrender);

    private IEnumerable<Package> RestOfLink => waiting.TakeWhile(package => package.Id != GameMessage.ChainSolved);

    public void Add(Package package)
    {
        package = InCurrentLayout(package);
        waiting.Enqueue(package);
        if (package.Id != GameMessage.augur_quit) all.Add(package);
    }

    public void Clear()
    {
        Taken += waiting.Count;
        waiting.Clear();
        all.Clear();
    }

    /// <summary>The next message that is no mere update of card records.</summary>
    public Package? GetNextPackage() => waiting.FirstOrDefault(package => package.Id is not (GameMessage.UpdateData or GameMessage.UpdateCard));

    public bool NextMessageIs(GameMessage id) => GetNextPackage()?.Id == id;

    /// <summary>Returns both places of the next message if that is a move, otherwise null.</summary>
    public (GPS From, GPS To)? NextMove() =>
        GetNextPackage() is { } next && next.TryRead(out Move move) ? (setup.ToGps(move.From), setup.ToGps(move.To)) : null;

    [Contract] public bool NextMessageIsMovingFrom(CardLocation mask) => NextMove() is { } move && move.From.InLocation(mask);

    public bool NextMessageIsMovingTo(CardLocation mask, int side) => NextMove() is { } move && move.To.controller == side && move.To.InLocation(mask);

    /// <summary>True if another card follows into the graveyard at once, and there is room for it in the air.</summary>
    [Contract] public bool NextMessageIsMovingToGrave(int side) => NextFollowsInto(CardLocation.Grave, side);

    [Contract] public bool NextMessageIsMovingToExclude(int side) => NextFollowsInto(CardLocation.Removed, side);

    public MovePacing SyncNextMoveState(GPS from, GPS to)
    {
        if (NextMove() is not { } next) return MovePacing.Alone;
        if (Enters(CardLocation.Grave) || Enters(CardLocation.Removed))
        {
            var follows = next.To.location is CardLocation.Grave or CardLocation.Removed && NextFollowsInto(next.To.location, next.To.controller);
            return follows ? MovePacing.Together : MovePacing.Alone;
        }
        var isSameWay = next.From.location == from.location && next.To.location == to.location;
        return Enters(CardLocation.Deck) && isSameWay ? MovePacing.Staggered : MovePacing.Alone;

        bool Enters(CardLocation pile) => to.InLocation(pile) && !from.InLocation(pile);
    }

    /// <summary>Whether the effect of the resolving link will be negated.</summary>
    public bool CurrentChainDisabled(int link) => RestOfLink.Any(package => package.TryRead(out ChainDisabled disabled) && disabled.Link == link);

    /// <summary>Whether the resolving link will do nothing, since its effect or its activation is negated.</summary>
    public bool CurrentChainFails(int link) =>
        CurrentChainDisabled(link) || RestOfLink.Any(package => package.TryRead(out ChainNegated negated) && negated.Link == link);

    /// <summary>The code of the next card that will be revealed; 0 for none.</summary>
    public int GetNextConfirmedCardCode() =>
        waiting.FirstOrDefault(package => package.Id == GameMessage.ConfirmCards) is { } next && next.TryRead(out ConfirmCards shown) && !shown.Cards.IsEmpty
            ? shown.Cards[0].Code
            : 0;

    /// <summary>The code that the next update of the card's location tells for its place; 0 for none.</summary>
    [Contract] public int GetUpdateDataIdByGameCard(GameCard card)
    {
        foreach (var package in waiting)
        {
            if (!package.TryRead(out UpdateData update)) continue;
            if (setup.LocalPlayer(update.Player) != card.p.controller || !card.p.InLocation(update.Location)) continue;
            var records = new MessageReader(update.Records);
            while (CardQuery.TryRead(ref records, out var query))
                if (query.Has(Query.Position) && setup.ToGps(query.Place).IsSamePlace(card.p)) return query.Code;
            break;
        }
        return 0;
    }

    internal Package? Take()
    {
        if (!waiting.TryDequeue(out var package)) return null;
        Taken++;
        return package;
    }

    /// <summary>Converts a message from the earlier layout of old records and some servers.</summary>
    private static Package InCurrentLayout(Package package) => package.Id switch
    {
        GameMessage.ConfirmCards => new Package(package.Id, ConfirmCards.Upgrade(package.Body)),
        GameMessage.SelectCounter => new Package(package.Id, SelectCounter.Upgrade(package.Body)),
        _ => package,
    };

    private bool NextFollowsInto(CardLocation pile, int side) => inFlight.Count(side, pile) <= MaxCardsInFlight && NextMessageIsMovingTo(pile, side);
}
