using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>The bot. Only its page of the developer menu creates it.</summary>
/// <param name="createMoves">Makes the moves of all features, anew for each bot.</param>
public sealed class AutoPlayFeature(Func<IEnumerable<BotMoves>> createMoves) : Feature
{
    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new AutoPlayDevMenu(createMoves)];
}
