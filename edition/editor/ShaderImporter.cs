using Corvane3.Engine.Scene;

namespace Corvane3.Tools.Editor;

/// <summary>Does nothing. Test scenes name it.</summary>
public sealed class ShaderImporter : Component;
