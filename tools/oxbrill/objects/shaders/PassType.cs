/*
 * Names the kinds of pass, stored as a 32-bit number from 0.
 */
namespace Oxbrill;

public enum PassType { Normal, Use, Grab }
