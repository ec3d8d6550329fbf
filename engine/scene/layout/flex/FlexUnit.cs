/*
 * Selects how FlexLength.In resolves a value; Auto is zero, hence the default.
 */
namespace Corvane3.Engine.Layout;

public enum FlexUnit { Auto, Units, Percent }
