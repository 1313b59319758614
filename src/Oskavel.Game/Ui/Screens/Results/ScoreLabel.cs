/*
 * Writes the session's star count into one label as a sentence in two colours.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>The stars of the level, in words.</summary>
public sealed class ScoreLabel : SessionFollower
{
    public required Label Text { get; init; }

    public Color TextColor { get; init; }

    public Color NumColor { get; init; }

    /// <summary>
    /// The second colour tag takes over from the first, so TextColor covers the word and NumColor
    /// the number up to the end of the text.
    /// </summary>
    protected override void Follow(Session? session) =>
        session?.GetResourceReactiveProperty(SessionResourceTypes.Stars)
            .Subscribe(stars => Text.Text = $"<color=#{TextColor.ToHex()}>Score: <color=#{NumColor.ToHex()}>{stars}")
            .AddTo(_sessionCompositeDisposable);
}
