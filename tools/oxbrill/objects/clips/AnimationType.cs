/*
 * Values start at 1, so a field never set matches no name.
 */
namespace Oxbrill;

public enum AnimationType { Legacy = 1, Generic, Humanoid }
