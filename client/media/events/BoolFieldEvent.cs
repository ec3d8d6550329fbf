/*
 * Marks a field event that is raised with a bool.
 */
namespace Birchen.InGameField;

public sealed class BoolFieldEvent : BaseFieldEvent;
