using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>The most stars that the player has ever had in any level.</summary>
public sealed class ScoreIndicatorBest : Component
{
    private IDisposable? _bestScore;

    public SceneObject? VisualRoot { get; init; }

    public required Label Text { get; init; }

    /// <summary>Shows also when there is no best score yet.</summary>
    public bool ShowZero { get; init; }

    public Color TextColor { get; init; }

    public Color NumColor { get; init; }

    /// <summary>From now on it shows the most that the player has had in endless lands of this difficulty.</summary>
    public void ShowLands(DifficultyTypes difficulty) => Show("Best land", GameKeys.BestScoreKey(difficulty));

    protected override void OnWake() => Show("Best of all levels", GameKeys.BestScore);

    protected override void OnDestroy() => _bestScore?.Dispose();

    private void Show(string caption, string key)
    {
        _bestScore?.Dispose();
        _bestScore = GameModel.GetIntParam(key, 0).Subscribe(score =>
        {
            Text.Text = $"<color=#{TextColor.ToHex()}>{caption}: <color=#{NumColor.ToHex()}>{score}";
            VisualRoot?.SetActive(score > 0 || ShowZero);
        });
    }
}
