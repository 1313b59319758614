using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>How many tiles the player has placed, as it was when this came into sight.</summary>
public sealed class TilesPlacedIndicator : Component
{
    [Peer] private GameManager _gameManager = null!;

    public required Label Text { get; init; }

    public Color TextColor { get; init; }

    public Color NumColor { get; init; }

    protected override void OnEnable() =>
        Text.Text = $"<color=#{TextColor.ToHex()}>Tiles placed: <color=#{NumColor.ToHex()}>{Math.Max(0, _gameManager.GetSessionTurnCount())}";
}
