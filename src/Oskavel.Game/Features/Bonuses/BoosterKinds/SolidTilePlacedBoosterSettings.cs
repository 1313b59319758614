using Oskavel.Game.Features.BoardEffects;

namespace Oskavel.Game.Features.Bonuses.BoosterKinds;

/// <summary>The layouts that a <see cref="SolidTilePlaceModificatorBooster"/> throws at one strength.</summary>
public sealed class SolidTilePlacedBoosterSettings
{
    /// <summary>The number of picks less one.</summary>
    public int Index { get; set; }

    public List<SaveDataWeighted> ThrowingSettings { get; set; } = [];
}
