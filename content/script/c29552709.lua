-- Veyrn Shepherdess of Gales
local s = GetID()

function s.blowBack(_, p)
  local own = Duel.Find(function(m) return aux.IsVeyrn(m) and m:IsAttackPos() and aux.FoeOf(m) ~= nil end, p, LOCATION_MZONE):First()
  if not own then return end
  local foe = aux.FoeOf(own)
  local excess = (foe:IsAttackPos() and foe:GetAttack() or foe:GetDefense()) - own:GetAttack()
  if excess > 0 then Duel.Damage(1 - p, excess) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsSynchroSetCard(0x252) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SPARES_ITS_PLAYER, targetRange = {LOCATION_MZONE, 0}, filter = aux.IsVeyrn})
  c:RegisterEffect(Effect.Watcher{event = EVENT_DAMAGE_CALCULATED, any = true, range = LOCATION_MZONE, operation = s.blowBack})
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO)}, aux.Recovers(aux.IsVeyrn)))
end
