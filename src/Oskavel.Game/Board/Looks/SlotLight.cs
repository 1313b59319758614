using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Grid;
using R3;

namespace Oskavel.Game.Board.Looks;

/// <summary>
/// The light of the free slots. They share it, so that it goes out at once for all of them, however many there are, while a
/// tile is being placed.
/// </summary>
public sealed class SlotLight : Component
{
    private const float FadeDuration = 0.2f;

    private IDisposable? _subscription;
    private Tween? _fade;

    public static Material Material => Runtime.Current.Static<Shared>().Material;

    protected override void OnWake() =>
        _subscription = Runtime.Current.World.Find<GridBehaviour>()!.CurrentGameHex.Subscribe(hex => Fade(hex.Alive() ? 0 : 1));

    protected override void OnDestroy() => _subscription?.Dispose();

    private void Fade(float light)
    {
        _fade?.Kill();
        _fade = Material.FadeTo(light, FadeDuration).TiedTo(this);
    }

    private sealed class Shared
    {
        public readonly Material Material = new("Area", "Slot");
    }
}
