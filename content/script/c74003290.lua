-- The Wind Goes Out of It
local s = GetID()

function s.deflate(e)
  for m in e:GetTargets():Each() do
    aux.Change(m, EFFECT_NEGATED, nil, RESET_LEAVE)
    aux.Change(m, EFFECT_ADD_ATTACK, -1000, RESET_LEAVE)
  end
end

function s.setAgain(e)
  local card = e:GetHandler()
  if e:IsRelated(card) and Duel.SetSpell(card) then aux.Change(card, EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({damageStep = true, operation = s.deflate}, aux.Negates(nil, 0, LOCATION_MZONE)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_GRAVE, desc = 1, operation = s.setAgain,
    filter = function(m, _, p) return m:IsSummonPlayer(1 - p) and m:IsPreviousLocation(LOCATION_EXTRA) end,
  }, aux.SetsItself()))
end
