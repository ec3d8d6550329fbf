-- Starwright Plough, Mended
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionSetCard(0x1D6) and m:IsFusionType(TYPE_PENDULUM) end, 2)
  aux.AddContactFusionProcedure(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, count = 1, target = aux.Target(function(m) return m:IsFaceup() and m:IsSetCard(0x1D6) end, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    condition = Duel.HasBattleAhead,
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_EXTRA_ATTACKS, 1) end,
  })
  aux.AddReturnAsScale(c)
end
