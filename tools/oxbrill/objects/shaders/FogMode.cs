/*
 * Numbers the fog modes from Disabled at 0, with Unknown at -1.
 */
namespace Oxbrill;

public enum FogMode { Unknown = -1, Disabled, Linear, Exp, Exp2 }
