namespace Corvane3.UI;

/// <summary>Two screens in one: its page holds the tournaments, its classic view the puzzle groups.</summary>
public sealed class PuzzlePortal : Servant
{
    /// <summary>Which of the two screens this is. Set by whoever opens it, and kept for the way back from a duel.</summary>
    public bool ShowsTournament { get; set; }

    public override int Depth => 4;

    public override float TransitionTime => 0.65f;

    public override string Label_UI => "ServantUI/TournamentReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/PuzzlePortalUI.prefab";

    protected override ScreenFace? FixedFace => ShowsTournament ? ScreenFace.Page : ScreenFace.Classic;

    public override void Initialize()
    {
        returnServant = Game.solo;
        base.Initialize();
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        DuelLauncher.GiveUpJoin();
        base.ApplyHideArrangement(nextDepth);
    }

    public void Open(bool tournament)
    {
        ShowsTournament = tournament;
        Game.ShiftToServant(this);
    }
}
