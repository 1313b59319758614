using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Production;

/// <summary>A manager that deals building tiles, as its lessons need it.</summary>
public interface IBuildingSource
{
    ReadOnlyReactiveValue<bool> IsEnabledReactiveProperty { get; }

    /// <summary>Keeps the generator from asking for tiles, or lets it again. Does nothing while the feature is switched off.</summary>
    void SetGenerationDisable(bool isDisabled);

    HexCoverData GenerateForcedByCoverType(CoverTypes coverType);
}
