namespace Corvane3.UI;

/// <summary>A screen that is still to come. Whoever wants to see it gets a short answer and stays where he is.</summary>
public abstract class UnbuiltServant(string chineseTitle, string title) : Servant
{
    public override bool CanOpen() => Refuse(chineseTitle, title);

    /// <summary>Tells the player so, and returns false.</summary>
    public static bool Refuse(string chineseTitle, string title)
    {
        Notify.Warn(InterString.Get("「[?]」尚未开放。", Loc.TrF(chineseTitle, title)));
        return false;
    }
}
