namespace Auton.Game.AI.Decks;

public sealed partial class QuirlishKelExecutor
{
    /// <summary>Records what has been used this turn. Every Check is true for what has not.</summary>
    internal sealed class CardCount
    {
        private readonly HashSet<int> Activate = [], ActivateRemoved = [], Position = [];
        private bool Summon;

        /// <summary>How many turns the Sexton's effect still lasts, this one included.</summary>
        public int SextonTurns { get; set; }

        /// <summary>The codes of the opponent's cards in the current chain.</summary>
        public HashSet<int> Oppo { get; } = [];

        public void AddCard(int id)
        {
            if (id == CardId.SextonOnStrike) SextonTurns = 2;
            else Activate.Add(id);
        }

        public bool CheckCard(int id) => id == CardId.SextonOnStrike ? SextonTurns == 0 : !Activate.Contains(id);

        public void AddCardRemoved(int id) => ActivateRemoved.Add(id);
        public bool CheckCardRemoved(int id) => !ActivateRemoved.Contains(id);

        public void AddPosition(int index) => Position.Add(index);
        public bool CheckPosition(int index) => !Position.Contains(index);

        public void AddActivateOppo(int id) => Oppo.Add(id);
        public bool CheckActivateOppo(int id) => !Oppo.Contains(id);

        public void AddSummon() => Summon = true;
        public bool CheckSummon() => !Summon;

        /// <summary>Resets the records for a new turn.</summary>
        public void Clear()
        {
            Activate.Clear();
            ActivateRemoved.Clear();
            Position.Clear();
            Oppo.Clear();
            Summon = false;
            SextonTurns = Math.Max(0, SextonTurns - 1);
        }
    }
}
