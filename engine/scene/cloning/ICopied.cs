namespace Corvane3.Engine.Scene;

/// <summary>A member that knows by itself what a clone takes over.</summary>
public interface ICopied
{
    void TakeFrom(object source, CloneMap map);
}
