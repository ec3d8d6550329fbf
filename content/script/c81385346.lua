-- Paper Knife
local s, id = GetID()

function s.isFalcryne(m) return m:IsSetCard(0x19D) and m:IsMonster() end
function s.onField(m) return m:IsFaceup() and s.isFalcryne(m) end

function s.operation(e, p)
  if Duel.Destroy(e:GetTargets()) == 0 or not Duel.Has(s.onField, p, LOCATION_MZONE) or not Duel.Has(s.isFalcryne, p, LOCATION_DECK) then return end
  if not Duel.SelectYesNo(p, aux.Stringid(id, 0)) then return end
  Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.isFalcryne, LOCATION_DECK, 0))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_DESTROY | CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    target = aux.Target(nil, LOCATION_SPELLTRAP, LOCATION_SPELLTRAP, 1, 1, SELECT_DESTROY), operation = s.operation,
  })
end
