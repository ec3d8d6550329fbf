namespace Corvane3.Server;

/// <summary>
/// How many packets the guests of an address may send. Most make the room speak to everybody, and a client hangs up on a server that says too much: without
/// a limit, any guest could have the host thrown out of his own room.
/// </summary>
/// <remarks>
/// The limit is meant for floods alone. A player who clicks as fast as a program can needs 35 packets in one second, 180 in ten and 500 in a minute, and a
/// built-in opponent without any pause 90 in one second.
/// </remarks>
internal sealed class PacketBudget() : TokenBucket(Burst, PerSecond)
{
    public const int Burst = 1000, PerSecond = 50;
}
