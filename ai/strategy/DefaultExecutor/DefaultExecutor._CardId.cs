namespace Auton.Game.AI;

public abstract partial class DefaultExecutor
{
    /// <summary>Cards that the stock behaviour watches for in more than one place.</summary>
    protected static class _CardId
    {
        public const int Card4227096 = 4227096; // stops searching for several turns
        public const int Card10045474 = 10045474; // negates a monster, and a column when it was set
        public const int Card14532163 = 14532163; // removes attack monsters or spells and traps, as its player says
        public const int Card24224830 = 24224830; // negates what it banishes, until the next turn ends
        public const int Card49238328 = 49238328; // is never set for protection
        public const int Card51452091 = 51452091; // negates traps
        public const int Card53765052 = 53765052; // makes spells worth setting first
        public const int Card55410871 = 55410871; // deals battle damage by difference
        public const int Card56832966 = 56832966; // grows to 5000 with two materials
        public const int Card58921041 = 58921041; // spells have to be set first
        public const int Card61740673 = 61740673; // negates spells
        public const int Card63845230 = 63845230; // wins every battle
        public const int Card65681983 = 65681983; // negates what it banishes, for this turn
        public const int Card67616300 = 67616300; // has two effects, by life points
        public const int Card94145021 = 94145021; // stops searching and drawing for the turn
    }

    protected static class _Setcode
    {
        public const int Set286 = 286;
        public const int Falcryne = 413;
    }
}
