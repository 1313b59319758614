using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>What a point of interest would pay for the tile that lies on it now.</summary>
public sealed class PoiRewardIndicatorItem : Component
{
    public required Label ProgressLabel { get; init; }

    public void SetData(int cur) => ProgressLabel.Text = $"+{cur}";
}
