using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Board.Looks;

/// <summary>
/// The light and shade of the free slots. They share them, so that all slots fade at once, however many there are, while a
/// tile is being placed. A trace stays, to which the tile can be moved.
/// </summary>
public sealed class SlotLight : Component
{
    private const float FadeDuration = 0.2f;
    private const float Trace = 0.3f;

    private IDisposable? _subscription;
    private Tween? _fade;

    public static Material Light => Runtime.Current.Static<Shared>().Light;
    public static Material Shade => Runtime.Current.Static<Shared>().Shade;

    protected override void OnWake() =>
        _subscription = Runtime.Current.World.Require<GridBehaviour>().CurrentGameHex.Subscribe(hex => Fade(hex.Alive() ? Trace : 1));

    protected override void OnDestroy() => _subscription?.Dispose();

    private void Fade(float strength)
    {
        _fade?.Kill();
        _fade = new Sequence().Append(Light.FadeTo(strength, FadeDuration)).Join(Shade.FadeTo(strength, FadeDuration)).TiedTo(this);
    }

    private sealed class Shared
    {
        public readonly Material Light = new("Area", "Slot's light") { Color = Color.Parse("FFFDF6") };
        public readonly Material Shade = new("Area", "Slot's shade") { Color = Color.Parse("4A3328") };
    }
}
