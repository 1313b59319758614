namespace Oskavel.Game.Levels;

/// <summary>How hard an endless land is.</summary>
public enum DifficultyTypes
{
    Normal = 0,
    Medium = 1,
    Hard = 2,
}
