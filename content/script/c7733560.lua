-- Aeonward Morta, Hour of Frost
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_SET_TRIBUTES, range = LOCATION_HAND, value = function(self) return Duel.CountCards(self:GetControler(), LOCATION_MZONE) == 0 and 0 or 2 end,
  })
  for _, code in ipairs {EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE, EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, EFFECT_SPARES_ITS_PLAYER} do
    c:RegisterEffect(Effect.Continuous{code = code})
  end
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true,
    condition = function(e) return e:GetEventValue() == PHASE_BATTLE and e:GetHandler():HasAttacked() end,
    operation = function(_, p) Duel.SendToHand(Duel.GetCards(p, 0, LOCATION_MZONE)) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true,
    condition = aux.OwnPhase(PHASE_STANDBY),
    operation = function(e) Duel.SendToDeck(e:GetHandler()) end,
  })
end
