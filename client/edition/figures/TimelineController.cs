using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace Birchen;

/// <summary>Names the director that plays what a figure does.</summary>
public class TimelineController : Component
{
    public Director? currentDirector { get; set; }
}
