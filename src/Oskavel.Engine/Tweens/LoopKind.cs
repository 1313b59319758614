namespace Oskavel.Engine.Tweens;

/// <summary>What a tween does after a pass when another one follows.</summary>
public enum LoopKind
{
    /// <summary>Jumps back to its start.</summary>
    Restart,

    /// <summary>Goes back the way it came; each way counts as a pass.</summary>
    BackAndForth,

    /// <summary>Goes on by the same way from where it ended. The steps of a sequence start over instead.</summary>
    Continue,
}
