using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>A range of amounts that includes both ends.</summary>
public readonly record struct MinMaxInt(int Min, int Max)
{
    public int GetRandom() => Min == Max ? Min : GlobalRandom.Range(Min, Max + 1);
}
