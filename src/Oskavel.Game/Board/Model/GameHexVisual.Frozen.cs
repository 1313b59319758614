/*
 * Answers a try to turn a frozen tile with a text, a sound and a tween; RefuseTurn, subscribed in
 * OnWake to the hex's rotation tries, starts them.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Board.Model;

/// <summary>What the player sees on trying to turn a frozen tile.</summary>
public sealed partial class GameHexVisual
{
    /// <summary>
    /// True from the start of the tween until ResetOnRotationDisableTweenComplete, and tries in
    /// between are dropped. Without a tween it stays false, so no try is held back.
    /// </summary>
    private bool _isRefusing;

    public void ShowRotationDisableUIText()
    {
        if (RotationDisableUITextItem == null || Runtime.Current.World.Find<UITextManager>() is not { } texts)
            return;

        texts.Show(RotationDisableUITextItem, GameHex.WorldPos, item => item.SetData(Localization.LocalizeCode(RotationMessageKey)));
    }

    public void StartRotationDisableTween()
    {
        if (RotationDisableTween == null || _isRefusing)
            return;

        _isRefusing = true;
        SoundManager.Instance.PlaySound(RotationDisableSound);
        RotationDisableTween.Restart();
    }

    /// <summary>The refusal has been shown; the next try shows it again.</summary>
    public void ResetOnRotationDisableTweenComplete() => _isRefusing = false;

    /// <summary>
    /// The hex raises a try before it checks its own state, so tries on tiles that can turn arrive
    /// here too.
    /// </summary>
    private void RefuseTurn()
    {
        if (_isRefusing || GameHex.HexState.Value != HexStates.RotationDisable)
            return;

        ShowRotationDisableUIText();
        StartRotationDisableTween();
    }
}
