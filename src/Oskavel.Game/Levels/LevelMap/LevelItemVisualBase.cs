using System.Globalization;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>How a level on the map looks in one state.</summary>
public abstract class LevelItemVisualBase : PoolableObject
{
    protected bool _isGoalsActive;

    /// <summary>Null where no number belongs.</summary>
    public Label? LevelNumLabel { get; init; }

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(Level level, bool isGoalsActive)
    {
        LevelNumLabel?.Text = GetLevelName(level);
        _isGoalsActive = isGoalsActive;
    }

    /// <summary>Only main levels show a number.</summary>
    public static string GetLevelName(Level level) =>
        level.LevelType == LevelTypes.Main ? (level.Id + 1).ToString(CultureInfo.InvariantCulture) : "";
}
