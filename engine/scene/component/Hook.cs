namespace Corvane3.Engine.Scene;

/// <summary>The lifecycle callbacks of a component.</summary>
internal enum Hook { Created, Enabled, FirstFrame, Frame, LateFrame, Disabled, Destroyed, Quit }
