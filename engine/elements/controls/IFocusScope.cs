namespace Corvane3.Engine.Elements;

/// <summary>A component whose subtree keeps keys and pad to itself: no control outside is taken for a neighbor of those inside.</summary>
public interface IFocusScope
{
    /// <summary>It comes up over what is there. A whole screen does not.</summary>
    bool IsDialog => true;
}
