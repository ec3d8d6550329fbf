using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.Pages;

/// <summary>Keeps keys and pad in a dialog while it is open.</summary>
internal sealed class ModalScope : Component, IFocusScope;
