using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3;

/// <summary>Where a duel against the computer leads back to, when somebody else than the solo screen has begun it.</summary>
public static class SoloReturnTarget
{
    public static Servant? Override
    {
        get => Program.instance.SoloReturn;
        set => Program.instance.SoloReturn = value;
    }

    public static void Set(Servant? screen) => Override = screen;

    public static Servant Resolve(Servant fallback) => Override.Alive() ? Override : fallback;
}
