using System.Runtime.Serialization;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.UniqueTiles.Landmarks;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

public sealed class ThrowingConfig
{
    /// <summary>The authored settings. Each landmark that they don't list is given an empty item when they are read.</summary>
    public ThrowingSettings EditorSettings { get; set; } = new();

    /// <summary>The icons with which popups show what a landmark throws. A kind without one is not shown.</summary>
    public Dictionary<EffectTypes, string> EffectIcons { get; set; } = [];

    /// <summary>The remote settings if there are any and they can be read, else the authored ones.</summary>
    public ThrowingSettings GetSettings() =>
        RemoteRecords.Read<ThrowingSettings>(QuendleExt.GetQuendleGameConfig().game_feature_boardeffects_throwing_settings) ?? EditorSettings;

    [OnDeserialized]
    private void ListAllLandmarks(StreamingContext context)
    {
        foreach (LandmarkRow landmark in LandmarkTable.All.Where(row => EditorSettings.GetThrowingPredefinedUniqItem(row.Key) == null))
            EditorSettings.UniqItems.Add(new ThrowingItem { Id = landmark.Key });
    }
}
