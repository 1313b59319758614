using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Hexes;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools;

/// <summary>The developer pages with which content is tried and checked.</summary>
public sealed class AuthoringFeature : Feature
{
    public override IReadOnlyList<DevMenuContent> CreateDevPages() =>
        [new GenerationDevMenuContent(), new HexToolsDevMenuContent(), new ValidatorDevMenuContent()];
}
