/*
 * Shows the growing reward of one wave in a pill that is pinned to the wave's object. Make builds
 * the nodes in a light or a dark look and hands the parts to the component, and Init then ties
 * them to a wave. After that the wave's two reactive values drive it: a count rewrites the text
 * and restarts the pulse, and the progress sets the scale. Both subscriptions live in one
 * disposable, which ends them with the component.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>The count of a wave. It stands over the place where the wave began, and grows until the count is complete.</summary>
public sealed class CoverWaveUIItem : Component
{
    private const float Width = 128;
    private const float Lift = 56;

    public static readonly ITemplate<CoverWaveUIItem> Classic = Make("Light wave count", isDark: false);
    public static readonly ITemplate<CoverWaveUIItem> Contemporary = Make("Dark wave count", isDark: true);

    private readonly CompositeDisposable _compositeDisposable = new();

    public required Pinned Pinned { get; init; }

    public required Label RewardLabel { get; init; }

    public required SceneObject ScaleRoot { get; init; }

    public required AuthoredTween BounceAnim { get; init; }

    public string LabelPostfix { get; init; } = " <sprite index=0>";

    /// <summary>The scale at the start of the count, and at its end.</summary>
    public Vector2 ScaleRange { get; init; } = new(0.8f, 1.2f);

    public void Init(Camera? camera, CoverWave wave)
    {
        // Clear ends earlier subscriptions but leaves the disposable usable, so a second Init does
        // not leave two waves writing to one label.
        _compositeDisposable.Clear();
        (Pinned.Camera, Pinned.Thing) = (camera, wave.Object);
        Pinned.Place();
        wave.RewardCounter.Subscribe(count =>
        {
            BounceAnim.Restart();
            RewardLabel.Text = $"{count}{LabelPostfix}";
        }).AddTo(_compositeDisposable);
        // With the default range, a progress of 0.5 gives 0.8 + 0.4 * 0.5 = 1.0. Lerp does not
        // clamp, so a progress above 1 would grow the label past 1.2.
        wave.RewardPercent
            .Subscribe(progress => ScaleRoot.LocalScale = new Vector3(float.Lerp(ScaleRange.X, ScaleRange.Y, progress)))
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private static ITemplate<CoverWaveUIItem> Make(string name, bool isDark) => NodeTemplate.Of(name, root =>
    {
        // The progress scales this outer node while the pulse plays on the face inside it, so the
        // two do not overwrite each other.
        UiNode scaled = root.AddChild("Count").At(Align.Center, new Vector2(Width, HudLooks.PillHeight), new Vector2(0, Lift));
        Theme theme = Theme.Current;
        UiNode face = scaled.AddBackground(theme.Pill with { Color = isDark ? theme.Ink : theme.Pill.Color }, "Pill").Fill();
        Label number = face.AddText("", theme.Title with { Color = isDark ? Color.White : theme.Ink });
        number.Node.Fill(new Insets(12, 0));
        number.Align = Align.Center;
        number.FitsRoom = true;
        number.Wraps = false;
        // The sprite tag in LabelPostfix picks its icon by index, so the coin must stay first in
        // this list.
        number.Icons = [Sprites.Get("coin")];
        root.Add(new ClearOfHud { Look = scaled });
        // The side margin is 128 * 0.7 = 89.6, more than half the width at the full scale of 1.2,
        // which is 76.8.
        return root.Add(new CoverWaveUIItem
        {
            Pinned = root.Add(new Pinned { StaysInside = true, Margin = new Insets(Width * 0.7f, 0, Width * 0.7f, Lift + HudLooks.PillHeight) }),
            RewardLabel = number,
            ScaleRoot = scaled,
            BounceAnim = face.AddPulse(0.2f),
        });
    });
}
