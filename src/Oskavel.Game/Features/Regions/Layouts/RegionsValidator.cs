using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;

namespace Oskavel.Game.Features.Regions.Layouts;

/// <summary>Reports a level whose region layout is unknown, or has a region that opens only after the level is won.</summary>
public sealed class RegionsValidator() : LevelDataValidatorBase(LevelCheckOrder.Regions, "Regions are invalid!")
{
    public override void CheckLevel(List<ValidationResult> results, CheckedLevel level)
    {
        string name = level.Data.RegionsId;
        if (string.IsNullOrWhiteSpace(name))
            return;

        var config = ConfigAssets.Get<RegionsManagerConfig>();
        if (!config.Regions.Contains(name) || config.GetRegions(name) is not { } layout)
            Report(results, level, $"has the region layout {name}, which is not listed or can't be read.");
        else if (layout.Regions.Exists(region => region?.UnlockPrice >= level.Data.ScoreToWin))
            Report(results, level, $"is won before a region of {name} opens.");
    }
}
