using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Has effects thrown onto the board when a tile with only its cover is placed.</summary>
public sealed class SolidTilePlaceModificatorBoosterHandler(SolidTilePlaceModificatorBooster booster)
    : BaseBoosterHandler<SolidTilePlaceModificatorBooster>(booster)
{
    /// <summary>The layouts for the current number of picks, of which the caller draws one by weight; null when there are no such layouts.</summary>
    public IReadOnlyList<SaveDataWeighted>? GetThrowSettings() =>
        Booster.ThrowingSettings.Find(settings => settings.Index + 1 == UsedCount)?.ThrowingSettings;
}
