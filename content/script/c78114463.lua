-- Gavel before Breakfast
local s, id = GetID()

local FORBID = 1

function s.choose(e, p)
  e:SetLabel(Duel.SelectOption(p, aux.Stringid(id, 1), aux.Stringid(id, 2)))
  e:AddCategory(e:GetLabel() == FORBID and CATEGORY_DESTROY or CATEGORY_BANISH)
end

function s.operation(e)
  local card, isForbidden = Duel.GetChainCard(), e:GetLabel() == FORBID
  if not aux.NegateAnd(isForbidden and Duel.Destroy or Duel.Banish) or not isForbidden then return end
  -- Playing the card is forbidden, not the effects that it has once it lies open.
  local function isPlayed(other) return other:IsCode(card:GetCode()) and (other:IsLocation(LOCATION_HAND) or other:IsOnField() and other:IsFacedown()) end
  for player = 0, 1 do aux.Forbid(player, EFFECT_CANNOT_ACTIVATE, isPlayed) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AnswersOpponent(aux.IsCardActivation), cost = aux.PayLife(1500), target = s.choose, operation = s.operation,
  }, aux.Counters()))
  c:RegisterEffect(Effect.Continuous{code = EFFECT_USABLE_WHEN_SET, condition = aux.Exists(aux.AND(Card.IsFacedown, Card.IsTrap), LOCATION_SZONE)})
end
