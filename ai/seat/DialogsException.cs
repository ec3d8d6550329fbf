namespace Auton.Game.AI;

/// <summary>Thrown when a seat's dialog file is missing or unreadable.</summary>
public sealed class DialogsException(string dialog, Exception cause) : Exception($"The dialog \"{dialog}\" cannot be read.", cause);
