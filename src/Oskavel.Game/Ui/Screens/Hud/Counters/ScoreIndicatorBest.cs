using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>The most stars that the player has ever had in a level.</summary>
public sealed class ScoreIndicatorBest : Component
{
    private IDisposable? _bestScore;

    public SceneObject? VisualRoot { get; init; }

    public required Label Text { get; init; }

    /// <summary>Shows also when there is no best score yet.</summary>
    public bool ShowZero { get; init; }

    public Color TextColor { get; init; }

    public Color NumColor { get; init; }

    protected override void OnWake() => _bestScore = GameModel.GetIntParam(GameKeys.BestScore, 0).Subscribe(score =>
    {
        Text.Text = $"<color=#{TextColor.ToHex()}>Best score: <color=#{NumColor.ToHex()}>{score}";
        VisualRoot?.SetActive(score > 0 || ShowZero);
    });

    protected override void OnDestroy() => _bestScore?.Dispose();
}
