using System.Globalization;
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Draws a mystic hex, with the number of placements that it still needs.</summary>
public sealed class MysticCover : Cover
{
    /// <summary>The name of its group of templates.</summary>
    public const string Group = "Mystic";

    private const float BounceDuration = 0.5f;
    private const float ShakeStrength = 0.25f;

    private Tween? _shake;

    public IReadOnlyList<Label> Labels { get; set; } = [];

    /// <summary>Holds the labels. It is hidden when nothing is left to count.</summary>
    public SceneObject? ShakeRoot { get; set; }

    public void SetNeighboursToActivateCount(int count, bool shake)
    {
        foreach (Label label in Labels)
            label.Text = count.ToString(CultureInfo.InvariantCulture);
        if (ShakeRoot == null)
            return;

        ShakeRoot.SetActive(count > 0);
        if (!shake)
            return;

        _shake?.Kill();
        ShakeRoot.LocalScale = Vector3.One;
        _shake = ShakeRoot.ShakeScale(BounceDuration, ShakeStrength).TiedTo(this);
    }
}
