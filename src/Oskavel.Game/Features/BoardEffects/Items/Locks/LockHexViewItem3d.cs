using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Looks;
using Oskavel.Game.Features.BoardEffects.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>A lock or flag on the board, whose number blinks when it is set again.</summary>
public abstract class LockHexViewItem3d : HexViewItem
{
    private bool _initialCountUpdate = true;
    private Tween? _switchTextSequence;

    public MeshRenderer AmountLabel { get; init; } = null!;

    public MeshRenderer IconRenderer { get; init; } = null!;

    /// <summary>Grows while the number switches.</summary>
    public SceneObject AnimationsRoot { get; init; } = null!;

    protected static BoardEffectsMainViewConfig MainViewConfig => ConfigAssets.Get<BoardEffectsMainViewConfig>();

    protected static Session? Session => Runtime.Current.World.Require<GameManager>().Session.Value;

    /// <summary>Null without a running level, or where its biome and type have no looks of their own.</summary>
    protected static BiomeSettings.LevelTypeConfig? LevelLooks =>
        Session is { } session ? MainViewConfig.GetLevelTypeConfig(session.Biome.Value, session.LevelType) : null;

    /// <summary>Shows a number at once. An item from the pool may still show that of another cell.</summary>
    protected void ShowNumber(int number) => AmountLabel.Mesh = NumberMeshes.Of($"{Math.Max(number, 0)}");

    protected void SetNumber(int number)
    {
        if (_initialCountUpdate)
            ShowNumber(number);
        else
            SwitchAmountTextWithBlink(number);
        _initialCountUpdate = false;
    }

    protected void UseGroupColor(int groupId)
    {
        if (ConfigAssets.Get<ColorsConfig>().GetColor(groupId) is { } color)
            IconRenderer.Material!.Color = color;
    }

    protected void UseTurnLooks()
    {
        if (LevelLooks is not { } looks)
            return;

        AmountLabel.Material!.Color = looks.LockWithTurnsTextColor;
        IconRenderer.Material = looks.LockWithTurnsIconMaterial ?? IconRenderer.Material;
    }

    protected override void Release()
    {
        base.Release();
        _switchTextSequence?.Kill(complete: true);
    }

    private void SwitchAmountTextWithBlink(int number)
    {
        _switchTextSequence?.Kill(complete: true); // Stopped halfway, the blink would become the colour and size to return to.
        Material ink = AmountLabel.Material!;
        Color color = ink.Color;
        Vector3 scale = AnimationsRoot.LocalScale;
        Vector3 grown = scale * new Vector3(MainViewConfig.LockChangeTextAnimationScale, 1, MainViewConfig.LockChangeTextAnimationScale);
        float half = MainViewConfig.LockChangeTextAnimationTime / 2;
        _switchTextSequence = new Sequence()
            .Append(Tween.Between(0, 1, half, Blink))
            .Append(() => ShowNumber(number))
            .Append(Tween.Between(1, 0, half, Blink))
            .TiedTo(this);

        void Blink(float by) => (ink.Color, AnimationsRoot.LocalScale) = (Color.Lerp(color, Color.White, by), Vector3.Lerp(scale, grown, by));
    }
}
