namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>How far one opening of a view has come.</summary>
internal enum OpeningStates
{
    /// <summary>Requested; others may still be ahead in the queue.</summary>
    Waiting,

    Open,

    /// <summary>It has been closed. Its result is final from here on.</summary>
    Closing,

    Over,
}
