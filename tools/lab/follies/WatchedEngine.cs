using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>Lets a watch listen to what an engine's duels say and are told.</summary>
internal sealed class WatchedEngine(ManagedEngine inner, FollyWatch watch) : IRulesEngine
{
    public IRulesDuel CreateDuel(uint seed) => Watch(inner.CreateDuel(seed));

    public IRulesDuel CreateDuel(ReadOnlySpan<uint> seeds) => Watch(inner.CreateDuel(seeds));

    /// <summary>The inner engine belongs to somebody else.</summary>
    public void Dispose() { }

    private WatchedDuel Watch(IRulesDuel duel)
    {
        watch.Duel = (ManagedDuel)duel;
        return new WatchedDuel(watch.Duel, watch);
    }

    private sealed class WatchedDuel(ManagedDuel duel, FollyWatch watch) : IRulesDuel
    {
        public DuelStatus Status => duel.Status;

        public Action<string>? Problem { get => duel.Problem; set => duel.Problem = value; }

        public void SetPlayer(int player, int lifePoints, int startHand, int drawCount) => duel.SetPlayer(player, lifePoints, startHand, drawCount);

        public void AddCard(int code, int owner, int player, CardLocation location, int sequence, CardPosition position) =>
            duel.AddCard(code, owner, player, location, sequence, position);

        public void AddTagCard(int code, int owner, CardLocation location) => duel.AddTagCard(code, owner, location);

        public bool LoadScript(string name) => duel.LoadScript(name);

        public void Start(uint options) => duel.Start(options);

        public DuelStatus Process() => duel.Process();

        public ReadOnlySpan<byte> TakeMessages()
        {
            var batch = duel.TakeMessages();
            watch.Hear(batch);
            return batch;
        }

        public void Answer(int value)
        {
            watch.Answer(BitConverter.GetBytes(value));
            duel.Answer(value);
        }

        public void Answer(ReadOnlySpan<byte> answer)
        {
            watch.Answer(answer);
            duel.Answer(answer);
        }

        public ReadOnlySpan<byte> QueryCard(int player, CardLocation location, int sequence, Query fields) =>
            duel.QueryCard(player, location, sequence, fields);

        public ReadOnlySpan<byte> QueryCards(int player, CardLocation location, Query fields) => duel.QueryCards(player, location, fields);

        public int CountCards(int player, CardLocation location) => duel.CountCards(player, location);

        public ReadOnlySpan<byte> QueryField() => duel.QueryField();

        public void Dispose() => duel.Dispose();
    }
}
