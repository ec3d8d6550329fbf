using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>Works the choosers and viewers of a started game.</summary>
internal sealed class LooksScreens(Program program, Action step)
{
    public ChooserUI View => program.FrontServant!.GetUI<ChooserUI>()!;

    public Node? Selected => program.Tree.Events.Focus.Selected;

    /// <summary>The codes on the appearance screen's page.</summary>
    public List<int> Offered => [.. Items.Select(tile => tile.Option.Code)];

    public int? Lit => Items.SingleOrDefault(tile => tile.isOn)?.Option.Code;

    private IEnumerable<SelectionToggle_AppearanceItem> Items => View.Tiles.Cast<SelectionToggle_AppearanceItem>();

    public void Open(Servant screen)
    {
        program.ShiftToServant(screen);
        UntilShown(screen);
    }

    public void OpenAppearance(Appearance.Condition context)
    {
        program.appearance.SwitchCondition(context);
        Open(program.appearance);
    }

    public void UntilShown(Servant screen) => Until(screen.NeedResponseInput);

    public void Until(Func<bool> condition) => WaitUntil(condition, step);

    public void Tab(string page) => View.Node.GetInChildren<PageTab>().Single(tab => tab.page == page).OnClick();

    public void Seat(string seat) => View.Node.GetInChildren<SeatTab>().Single(tab => tab.playerCode == seat).OnClick();

    public void Choose(string page, int code)
    {
        Tab(page);
        Items.Single(tile => tile.Option.Code == code).OnClick();
    }
}
