namespace Corvane3.Engine.Scene;

/// <summary>The moments in a component's life that it hears of.</summary>
internal enum Hook { Created, Enabled, FirstFrame, Frame, LateFrame, Disabled, Destroyed, Quit }
