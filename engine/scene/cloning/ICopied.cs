namespace Corvane3.Engine.Scene;

/// <summary>A member with its own cloning logic.</summary>
public interface ICopied
{
    void TakeFrom(object source, CloneMap map);
}
