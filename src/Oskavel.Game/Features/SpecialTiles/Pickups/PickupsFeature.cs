using Oskavel.Engine.Scenes;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Stars, tiles and upgrades that wait on the board for a tap. The board owns and saves them; other features drop them.</summary>
public sealed class PickupsFeature : Feature
{
    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps => [StepTemplate.Of<CollectPickUpTutorialStep>()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new PickupsBotMoves()];
}
