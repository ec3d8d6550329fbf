using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Auton.Game;

public sealed partial class GameAI
{
    public int OnRockPaperScissors() => Executor.OnRockPaperScissors();

    public bool OnSelectHand() => Executor.OnSelectHand();

    public int OnSelectOption(IList<int> options)
    {
        var choice = Executor.OnSelectOption(options);
        if (choice != -1) return choice;
        if (m_option >= options.Count) _misses.Add(new MissedAnswer(_optionOwner, MissKind.Option));
        return m_option != -1 && m_option < options.Count ? m_option : 0;
    }

    /// <summary>Chooses zones, numbered as in the prompt; 0 if any will do.</summary>
    public int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        var prepared = m_place;
        m_place = 0;
        var zones = Executor.OnSelectPlace(cardId, player, location, available) & available;
        if (zones == 0) zones = prepared & available;
        return zones != 0 ? zones : Executor.OnSelectAnyPlace(player, location, available);
    }

    public CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        var prepared = GetSelectedPosition();
        var position = Executor.OnSelectPosition(cardId, positions);
        if (!positions.Contains(position)) position = positions.Contains(prepared) ? prepared : positions[0];
        var canDefend = position == CardPosition.FaceUpAttack && positions.Contains(CardPosition.FaceUpDefence);
        return canDefend && ShouldDefend(cardId) ? CardPosition.FaceUpDefence : position;
    }

    public bool OnSelectYesNo(int desc) => m_yesno == -1 ? Executor.OnSelectYesNo(desc) : m_yesno > 0;

    public bool OnSelectBattleReplay() => Executor.OnSelectBattleReplay();

    public int OnAnnounceCard(IList<int> avail)
    {
        var choice = Executor.OnAnnounceCard(avail);
        if (avail.Contains(choice)) return choice;
        if (avail.Contains(m_announce)) return m_announce;
        if (m_announce > 0) Logger.WriteErrorLine($"Pre-announced card cant be used: {m_announce}");
        return avail[0];
    }

    public int OnAnnounceNumber(IList<int> numbers)
    {
        var prepared = numbers.IndexOf(m_number);
        return prepared >= 0 ? prepared : Program.Rand.Next(numbers.Count);
    }

    public IList<CardAttribute> OnAnnounceAttrib(int count, IList<CardAttribute> attributes) =>
        Prefer(m_attributes, attributes, count);

    public IList<CardRace> OnAnnounceRace(int count, IList<CardRace> races) => Prefer(m_races, races, count);

    /// <summary>The wanted values that are offered, followed by the other offers if there are fewer than <paramref name="count"/>.</summary>
    private static IList<T> Prefer<T>(IList<T> wanted, IList<T> offered, int count)
    {
        var possible = wanted.Where(offered.Contains).ToList();
        return possible.Count >= count ? possible : [.. possible.Union(offered)];
    }
}
