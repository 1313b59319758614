/*
 * Asks ChameleonManager for a forced tile, gives it to the game manager with LetFly as the
 * callback that animates it, and then spends the charge. LetFly sends one moving point from the
 * skill's button to the hand, and Land reports the arrival through the two callbacks that LetFly
 * received. _isProcess spans the flight and blocks another activation until Land clears it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Skills;

/// <summary>Lets a chameleon tile fly to the front of the hand. The tile is booked and paid when it starts.</summary>
public sealed class ChameleonSkill : SkillBase
{
    private bool _isProcess;

    public override SkillTypes GetSkillType() => SkillTypes.Chameleon;

    public override string GetEarnPlacementName() => "ad_rewarded_skill_chameleon";

    public override SkillSaveData GetSkillSaveData() => new ChameleonSkillSaveData(UsagesCount.Value, OwnCharges);

    public override bool CanActivate() => base.CanActivate() && !_isProcess;

    protected override void OnActivate()
    {
        // Without a tile it returns before SpendSkill, so the charge is kept.
        if (Runtime.Current.World.Require<ChameleonManager>().GenerateChameleon(force: true, nameof(ChameleonSkill)) is not { } tile)
            return;

        _gameManager.BringTilesToHead([tile], "chameleon_skill", LetFly);
        SpendSkill();
    }

    private void LetFly(Action<int> collect, Action collectAll)
    {
        World world = Runtime.Current.World;
        var points = world.Require<MovingPointsController>();
        if (world.Find<SkillsUIPanel>(includeInactive: true)?.GetSkillButton(SkillTypes.Chameleon) is not { } button
            || world.Find<CurrentTilePlaceTarget>() is not { } hand
            || points.GetCollectParams(MovingPointTypes.Chameleon) == null)
        {
            // With no button, hand target or collect parameters there is nothing to animate, but
            // both callbacks must still run to report the tile as arrived.
            Land(1);
            return;
        }

        _isProcess = true;
        points.CreateMovingPointsFromTo(MovingPointTypes.Chameleon, 1, button.GetUiPos(), new Vector3(hand.GetRect().Center, 0), Land, pointsCount: 1);

        void Land(int amount)
        {
            _isProcess = false;
            collect(amount);
            collectAll();
        }
    }
}
