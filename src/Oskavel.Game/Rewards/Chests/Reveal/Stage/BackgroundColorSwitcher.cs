/*
 * Puts a plain colour under a faint drifting pattern and a soft light, and fades that colour on
 * request. SetDefault and SetByRarity look up a colour in the chest view config and hand it to
 * FadeTo, which keeps the latest tween in _fade.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>The backdrop of the reveal, which takes on the colour of the rarity that is shown.</summary>
public sealed class BackgroundColorSwitcher : Component
{
    private const float FadeSeconds = 0.4f;

    private readonly ChestViewConfig _viewConfig = ConfigAssets.Get<ChestViewConfig>();
    private readonly Image _background;
    private Tween? _fade;

    public BackgroundColorSwitcher(UiNode node)
    {
        _background = node.Fill().Add(new Image { Color = _viewConfig.DefaultBackground });
        node.AddChild("Pattern").Fill().Add(new IdleBackground { Color = Color.White.WithAlpha(0.035f), TakesHits = false });
        node.AddChild("Light").At(Align.Center, new Vector2(1400)).Add(new Radiance { Color = Color.Parse("FFE9C2").WithAlpha(0.36f), TakesHits = false });
    }

    public void SetDefault() => FadeTo(_viewConfig.DefaultBackground);

    public void SetByRarity(RarityType rarity) => FadeTo(_viewConfig.GetBackground(rarity));

    private void FadeTo(Color color)
    {
        // Ends a fade that is still running, or two tweens would write the same colour at once.
        _fade?.Kill();
        _fade = _background.ColorTo(color, FadeSeconds);
    }
}
