-- Quellith Black Ice
local s = GetID()

function s.isQuellith(m) return m:IsLocation(LOCATION_MZONE) and m:IsFaceup() and m:IsSetCard(0x9E) end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, target = aux.TargetPair(s.isQuellith, nil, SELECT_DESTROY),
  }, aux.Destroys(nil, LOCATION_MZONE, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, desc = 1, count = 1, key = 2}, aux.Summons(aux.IsWyrm, LOCATION_DECK, POS_FACEUP_DEFENSE)))
end
