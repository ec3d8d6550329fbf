/*
 * Holds three mask words; LayerConstant gives 0 for word2 below 5.2.
 */
namespace Oxbrill;

public sealed record HumanPoseMask(uint word0, uint word1, uint word2);
