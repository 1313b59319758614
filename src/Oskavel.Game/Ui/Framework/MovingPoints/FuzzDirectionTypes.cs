namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>Where a point goes before it flies to its counter.</summary>
public enum FuzzDirectionTypes
{
    /// <summary>Anywhere around its start.</summary>
    Random = 0,

    Up = 1,
}
