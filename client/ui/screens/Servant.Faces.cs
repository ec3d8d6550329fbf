using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A screen that names a classic view gets a button on its page, which swaps to that view. Back swaps back.</summary>
public abstract partial class Servant
{
    private const string MoreButtonView = "MoreButton";
    private ScreenFace chosenFace;
    private Node? moreButton;

    /// <summary>The address of the classic view. As long as no such view exists there is no button.</summary>
    public virtual string? Label_ClassicUI => null;

    /// <summary>The name of the classic view, in English: the text of the button that leads there, and the title that the view shows.</summary>
    protected virtual string ClassicViewCaption => "More";

    /// <summary>The face that is shown, or will be at the next show.</summary>
    public ScreenFace Face => HasClassicView ? FixedFace ?? chosenFace : ScreenFace.Page;

    /// <summary>Set where the screen's purpose decides the face: then there is no button, and back leaves the screen.</summary>
    protected virtual ScreenFace? FixedFace => null;

    private bool HasClassicView => Label_ClassicUI is { } address && Game.Views.Has(address);

    private bool HasFaceChoice => HasClassicView && FixedFace is null;

    protected bool IsBehindMore => HasFaceChoice && chosenFace == ScreenFace.Classic;

    private string ViewAddress => Face == ScreenFace.Classic ? Label_ClassicUI! : Label_UI;

    /// <summary>Swaps at once when the screen is shown. The choice holds until the next one.</summary>
    public virtual void ShowFace(ScreenFace face)
    {
        var isWayBack = IsBehindMore && face == ScreenFace.Page;
        chosenFace = face;
        RefreshView();
        if (isWayBack && moreButton.Alive()) lastSelectable = moreButton.Get<Control>();
    }

    /// <summary>Shows or hides the button to the classic view. It is a part of the page, moves with it, and is reached by keys and pad.</summary>
    private void RefreshMoreButton()
    {
        if (Face != ScreenFace.Page || servantUI?.Root is not { } root) return;
        if (HasFaceChoice && !moreButton.Alive())
        {
            moreButton = root.Node.AddView(MoreButtonView);
            moreButton.Get<Button>()!.Clicked.Add(_ => OnMore());
        }
        if (!moreButton.Alive()) return;
        moreButton.SetParent(root.Node);
        moreButton.Active = HasFaceChoice;
        moreButton.Get<SelectionButton>()!.SetButtonText(Loc.Text(ClassicViewCaption));
    }

    private void OnMore()
    {
        if (NeedResponseInput()) ShowFace(ScreenFace.Classic);
    }
}
