using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>What the appearance screen needs of its view.</summary>
public interface IAppearanceView
{
    bool CanSwitchSeats { get; }

    /// <summary>The page with the deck's showcase cards is open.</summary>
    bool InPickupPage { get; }

    SelectionInputField? InputPlayerName { get; }

    bool IsItemRow(Node node);

    bool IsGenreTab(Node node);

    void OnPlayerLeft();

    void OnPlayerRight();

    void OnPickupChange();
}
