namespace Oskavel.Engine.Tweens;

/// <summary>What a tween does after a pass when another one follows.</summary>
public enum LoopKind
{
    /// <summary>Jumps back to its start.</summary>
    Restart,

    /// <summary>Plays backwards and forwards in turn; each direction counts as a pass.</summary>
    BackAndForth,

    /// <summary>Continues by the same offset from where it ended. The steps of a sequence start over instead.</summary>
    Continue,
}
