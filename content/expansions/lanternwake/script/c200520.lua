-- The Hill of a Thousand Lamps
local s = GetID()

function s.isLamp(m) return m:IsSetCard(0x1DD) end
function s.isLit(m) return m:IsFaceup() and s.isLamp(m) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = s.isLamp,
    value = function() return 50 * Duel.CountCards(0, LOCATION_REMOVED, LOCATION_REMOVED) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE, must = true, category = CATEGORY_DAMAGE, condition = aux.OwnPhase(PHASE_END),
    possible = aux.Exists(s.isLit, LOCATION_MZONE),
    operation = function(_, p) Duel.Damage(1 - p, 100 * #Duel.Find(s.isLit, p, LOCATION_MZONE)) end,
  })
end
