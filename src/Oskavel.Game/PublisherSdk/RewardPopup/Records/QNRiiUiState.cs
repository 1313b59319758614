namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The view that the publisher asks for.</summary>
public enum QNRiiUiState
{
    Icon = 0,
    Full = 1,
    SkipNotification = 2,
}
