using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

/// <summary>A screen that notes what happens to it.</summary>
internal class TestScreen : Servant
{
    public List<string> Diary { get; } = [];

    public int OwnDepth { get; set; } = 1;

    public string Address { get; set; } = "view";

    public string? ClassicAddress { get; set; }

    public ScreenFace? OwnFace { get; set; }

    public override string? Label_ClassicUI => ClassicAddress;

    protected override ScreenFace? FixedFace => OwnFace;

    public override int Depth => OwnDepth;

    public override string Label_UI => Address;

    public override void FirstLoadEvent()
    {
        Diary.Add("loaded");
        base.FirstLoadEvent();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        Diary.Add($"shows from {preDepth}");
        base.ApplyShowArrangement(preDepth);
    }

    public override void AfterShowingEvent() => Diary.Add("shown");

    public override void AfterHidingEvent() => Diary.Add("hidden");

    public override void OnExit()
    {
        Diary.Add("left");
        if (returnServant is not null || Game.currentSubServant == this) base.OnExit();
    }
}
