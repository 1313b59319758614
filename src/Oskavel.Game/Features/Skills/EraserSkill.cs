/*
 * Activation only switches the game to Removing mode; the charge goes later, when the grid reports
 * an erased tile while that mode is still on. _eraserState is derived from the create mode and the
 * charge count, and in turn shows or hides the on-screen prompt. Init wires these streams
 * together, and they live as long as _compositeDisposable.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.Skills;

/// <summary>Lets the player take a placed tile off the board. The charge is spent when the tile is gone.</summary>
public sealed class EraserSkill : SkillBase
{
    private readonly ReactiveValue<EraserStates> _eraserState = new();
    private OnScreenTextDisplayManager? _prompt;

    public ReadOnlyReactiveValue<EraserStates> EraserState => _eraserState;

    private bool IsRemoving => _gameManager.CreateMode.Value == CreateModes.Removing;

    public override SkillTypes GetSkillType() => SkillTypes.Eraser;

    public override string GetEarnPlacementName() => "ad_rewarded_eraser";

    public override SkillSaveData GetSkillSaveData() => new EraserSaveData(UsagesCount.Value, OwnCharges);

    public override void Init(SkillsManager manager, SkillSaveData record, int chargeMaxCount)
    {
        base.Init(manager, record, chargeMaxCount);
        // Removals that are no erasures, or that come outside Removing mode, cost no charge.
        Runtime.Current.World.Require<GridBehaviour>().OnGameHexRemovedAsObservable()
            .Where(removed => removed.IsErased && IsRemoving && !IsDestroyed)
            .Subscribe(_ => SpendSkill())
            .AddTo(_compositeDisposable);
        _gameManager.CreateMode.Subscribe(_ => UpdateState()).AddTo(_compositeDisposable);
        ChargesCount.Subscribe(_ => UpdateState()).AddTo(_compositeDisposable);
        // Subscribed after the two sources of the state, so the prompt starts from a state that
        // already reflects mode and charges.
        _eraserState.Subscribe(state => ShowPrompt(state == EraserStates.Active)).AddTo(_compositeDisposable);
    }

    protected override void OnActivate() => _gameManager.SetCreateMode(CreateModes.Removing);

    protected override void OnSpentBooster() => SoundManager.Instance.PlaySound(_skillsManager.Config.Eraser.EraserTileRemoveSoundPlacement);

    /// <summary>
    /// A lack of charges outranks the mode: with 0 charges in Removing mode the state is Cooldown,
    /// not Active, and the prompt goes away.
    /// </summary>
    private void UpdateState() =>
        _eraserState.Value = ChargesCount.Value < 1 ? EraserStates.Cooldown : IsRemoving ? EraserStates.Active : EraserStates.Ready;

    // The line is shared with other messages, so it is hidden only after it has shown the prompt.
    private void ShowPrompt(bool isShown)
    {
        _prompt.OrNone()?.Hide();
        _prompt = isShown ? Runtime.Current.World.Find<OnScreenTextDisplayManager>() : null;
        _prompt?.Show(Localization.LocalizeCode(_skillsManager.Config.Eraser.TileRemoveTextKey), duration: 0);
    }
}
