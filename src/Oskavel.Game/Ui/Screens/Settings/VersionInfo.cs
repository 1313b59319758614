using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.Settings;

/// <summary>Writes the release and the build into the label on its node, for a player who reports a fault.</summary>
public sealed class VersionInfo : Component
{
    private int? _shownSegment;

    protected override void OnEnable() => OnLateFrame();

    protected override void OnLateFrame()
    {
        // The segment is the only part of the text that can change.
        if (_shownSegment == QuendleExt.GetRuntimeSegment())
            return;

        _shownSegment = QuendleExt.GetRuntimeSegment();
        Require<Label>().Text = Version.GetInfoString(full: false);
    }
}
