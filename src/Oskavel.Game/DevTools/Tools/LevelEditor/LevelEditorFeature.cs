using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>The developer's tool for laying a board by hand. Nothing of it exists until its page starts it.</summary>
public sealed class LevelEditorFeature : Feature
{
    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new LevelEditorDevMenuContent()];
}
