using Corvane3.Media.Art;

namespace Corvane3.Media.Looks;

/// <summary>The subject of a picture: a figure, which one of its kind, and the dyes of its clothes.</summary>
internal sealed record PortraitSubject(Action<Figure, Dice> Draw, int Kind, int Dyes)
{
    public Figure Pose()
    {
        var figure = new Figure();
        Draw(figure, new Dice(Kind, 5));
        return figure;
    }
}
