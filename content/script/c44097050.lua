-- Kite Loft on the Wing
local s, id = GetID()

function s.launch(_, p)
  if #aux.SummonTokens(p, 44097051, 3, nil, true) > 0 then aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, function(m) return m:IsType(TYPE_LINK) end) end
end

function s.isSmallTuner(m) return m:IsTuner() and m:IsLevelBelow(4) and not m:IsSummonForbidden() end

function s.modes(p)
  local tributes = #Duel.Find(Card.IsReleasable, p, LOCATION_MZONE)
  return tributes >= 1 and Duel.Has(nil, p, LOCATION_ONFIELD, LOCATION_ONFIELD, 2),
    tributes >= 2 and Duel.Has(s.isSmallTuner, p, LOCATION_DECK),
    tributes >= 3 and Duel.Has(Card.IsTrap, p, LOCATION_GRAVE)
end

function s.hasMode(_, p)
  local one, two, three = s.modes(p)
  return one or two or three
end

local CATEGORIES = {CATEGORY_DESTROY, CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, CATEGORY_SEARCH | CATEGORY_FROM_GRAVE}

function s.tribute(e, p)
  local one, two, three = s.modes(p)
  local count = aux.SelectEffect(p, {one, aux.Stringid(id, 2)}, {two, aux.Stringid(id, 3)}, {three, aux.Stringid(id, 4)})
  local chosen = Group.Of()
  for _ = 1, count do chosen:Add(Duel.Select(SELECT_RELEASE, p, Card.IsReleasable, LOCATION_MZONE, 0, 1, 1, chosen)) end
  e:SetLabel(count)
  e:AddCategory(CATEGORIES[count])
  Duel.Release(chosen)
end

function s.operation(e, p)
  if e:GetLabel() == 1 then
    Duel.Destroy(Duel.SelectFrom(p, Duel.GetCards(p, 0, LOCATION_ONFIELD):Add(Duel.GetCards(p, LOCATION_ONFIELD, 0)), 1, 1, SELECT_DESTROY))
  elseif e:GetLabel() == 2 then
    aux.SummonFrom(p, s.isSmallTuner, LOCATION_DECK)
  else
    aux.Search(p, Card.IsTrap, LOCATION_GRAVE)
  end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), desc = TEXT_ALWAYS_ASK,
    category = CATEGORY_SPECIAL_SUMMON, possible = aux.CanSummonTokens(44097051), operation = s.launch,
  })
  c:RegisterEffect(Effect.Ignition{desc = 1, count = 1, possible = s.hasMode, cost = s.tribute, operation = s.operation})
end
