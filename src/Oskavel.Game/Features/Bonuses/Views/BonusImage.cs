using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>The picture of a bonus. It fills the node that it is made under.</summary>
public abstract class BonusImage : Component
{
    public abstract void Setup(BiomeTypes biomeType, CoverTypes coverType);
}
